import type { Company } from '../../company/model/company';

/** The values in the address of each request so far: "101/3/2". */
export const asked = (company: Company, action: string) =>
  company.calls(action).map(({ args }) => Object.values(args).join('/'));
