import type { Names } from '../server/routes';
import type { Area, Company, Handler } from './company';

/**
 * Declares calls by verb and path, as the server writes them, a closing "/" included:
 * 'GET User/GetUser/{userId}', 'GET Common/Find?Name&Code'. A path that begins with "/" lies outside the API;
 * "{*path}" takes the rest of the address.
 */
export function calls<Call extends string>(
  table: { [C in Call]: Handler<Names<C>> },
  seed: (company: Company) => void = () => undefined,
): Area {
  return { table: table as Record<string, Handler>, seed };
}

/** Data of one area that every company has for itself, made when it is first asked for. */
export function books<Data>(open: (company: Company) => Data): (company: Company) => Data {
  const opened = new WeakMap<Company, Data>();
  return (company) => {
    if (!opened.has(company)) opened.set(company, open(company));
    return opened.get(company)!;
  };
}
