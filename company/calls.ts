import type { Company } from './company';

/** A request that has arrived. */
export interface Received<Names extends string = string> {
  /** The call as it is declared: "GET User/GetPermissionByUserID/{userId}". */
  call: string;
  method: string;
  /** The address as it came, still encoded; for a call of the API without the API's base. */
  path: string;
  /** The values in the path and in the query, decoded. */
  args: Record<Names, string>;
  /** The posted JSON value, a FormData for an upload. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any;
}

/** Answers a request: with a JSON value, with nothing (an empty body), or with a Response of its own. */
export type Handler<Names extends string = string> = (
  request: Received<Names> & { company: Company },
) => unknown;

/** The calls that one area of the app makes, and what must be in the company's books for them. */
export interface Area {
  table: Record<string, Handler>;
  seed: (company: Company) => void;
}

type PathNames<Call> = Call extends `${string}{${infer Name}}${infer Rest}`
  ? (Name extends `*${infer Bare}` ? Bare : Name) | PathNames<Rest>
  : never;
type QueryNames<Query> = Query extends `${infer Name}&${infer Rest}` ? Name | QueryNames<Rest> : Query;
type Names<Call> = Call extends `${infer Path}?${infer Query}`
  ? PathNames<Path> | QueryNames<Query>
  : PathNames<Call>;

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

/** Answers with an error status. */
export const refuse = (status: number, body?: unknown) => json(body, status);

/** Answers with a text that is no JSON. */
export const plain = (text: string) => new Response(text, { headers: { 'content-type': 'text/plain' } });

export const json = (value: unknown, status = 200) =>
  value === undefined ? new Response(null, { status }) : Response.json(value, { status });

/** A data set with these rows; without any, the text that the server sends in its place. */
export const table = (rows: unknown[], none?: string) => (rows.length || !none ? { Table: rows } : none);

/** A bare list of these rows; without any, the text that the server sends in its place. */
export const list = (rows: unknown[], none: string) => (rows.length ? rows : none);

/** Data of one area that every company has for itself, made when it is first asked for. */
export function books<Data>(open: (company: Company) => Data): (company: Company) => Data {
  const opened = new WeakMap<Company, Data>();
  return (company) => {
    if (!opened.has(company)) opened.set(company, open(company));
    return opened.get(company)!;
  };
}
