/**
 * The settings of a build. Without COMPANY_SERVER the app talks to whatever serves it, as the sample company does;
 * `npm run build -- https://erp.example.com` builds it for a real server. A setting that the build leaves open
 * stays a global of the page: so the phone's tests give the sample build a server and a push service.
 */
declare const COMPANY_SERVER: string | undefined;
declare const PUSH_ADDRESS: string | undefined;
declare const PUSH_APPLICATION_ID: string | undefined;
declare const PUSH_SENDER_NUMBER: string | undefined;
/** Set by the page itself where the sample company serves it (company/server/serve.ts), never by a build. */
declare const SERVED_BY_SAMPLE_COMPANY: true | undefined;

const server = typeof COMPANY_SERVER === 'string' ? COMPANY_SERVER.replace(/\/+$/, '') : '';

/** True when the app talks to the sample company. A company's own server may serve the same build. */
export const SAMPLE_COMPANY = server === '' && typeof SERVED_BY_SAMPLE_COMPANY !== 'undefined';

const at = (port: number) => (server ? `${server}:${port}` : '');

/** The version of this build; the server names the latest one. */
export const APP_VERSION = '2.0.4';

/** The company's server addresses: one host, a port for each kind of content. */
export const API_ENDPOINT = `${at(8007)}/api/v1/Velmora/MobileApp/Api/`;
export const PROFILEPIC_ENDPOINT = `${at(8002)}/EmployeeInfo/`;
export const DOWNLOAD_ENDPOINT = at(8001);
export const HRMS_DOWNLOAD_ENDPOINT = at(8002);
export const TASK_DOWNLOAD_ENDPOINT = at(8003);
export const UPDATE_CHECKPOINT = `${at(8001)}/EmployeeInfo/CheckForUpdate.xml`;

/** The company's push service (docs/pushes.md): its address, without which the app has no pushes, and how this app is known to it. */
export const PUSH_SERVICE = {
  address: typeof PUSH_ADDRESS === 'string' ? PUSH_ADDRESS.replace(/\/+$/, '') : '',
  applicationId: typeof PUSH_APPLICATION_ID === 'string' ? PUSH_APPLICATION_ID : '',
  senderNumber: typeof PUSH_SENDER_NUMBER === 'string' ? PUSH_SENDER_NUMBER : '',
};

/** The quote of the day, from a web service outside the company. The sample company plays it under its own address. */
export const QUOTE_SERVICE = SAMPLE_COMPANY ? '/outside/quotes/' : 'https://quotes.example.com/';
/** Facts about a day of the year, as plain text. No screen asks for them at present. */
export const NUMBER_FACTS_SERVICE = 'https://numbers.example.com/';
