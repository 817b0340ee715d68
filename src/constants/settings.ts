/**
 * The settings of a build. Without COMPANY_SERVER the app talks to the sample company that serves it;
 * `npm run build -- https://erp.example.com` builds it for a real server.
 */
declare const COMPANY_SERVER: string | undefined;

const server = typeof COMPANY_SERVER === 'string' ? COMPANY_SERVER.replace(/\/+$/, '') : '';

/** True when the app runs with the sample company, which answers on the app's own address. */
export const SAMPLE_COMPANY = server === '';

const at = (port: number) => (SAMPLE_COMPANY ? '' : `${server}:${port}`);

/** The version of this build; the server names the latest one. */
export const APP_VERSION = '2.0.4';

/** The company's server addresses: one host, a port for each kind of content. */
export const API_ENDPOINT = `${at(8007)}/api/v1/Velmora/MobileApp/Api/`;
export const PROFILEPIC_ENDPOINT = `${at(8002)}/EmployeeInfo/`;
export const DOWNLOAD_ENDPOINT = at(8001);
export const HRMS_DOWNLOAD_ENDPOINT = at(8002);
export const TASK_DOWNLOAD_ENDPOINT = at(8003);
export const UPDATE_CHECKPOINT = `${at(8001)}/EmployeeInfo/CheckForUpdate.xml`;

/** The hosted push service: its address, without which the app has no pushes, and how this app is known to it. */
export const PUSH_SERVICE = {
  address: '',
  applicationId: '00000000-0000-0000-0000-000000000000',
  senderNumber: '0000000000',
};

/** The quote of the day, from a web service outside the company. The sample company plays it under its own address. */
export const QUOTE_SERVICE = SAMPLE_COMPANY ? '/outside/quotes/' : 'https://quotes.example.com/';
