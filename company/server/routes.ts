type PathNames<Call> = Call extends `${string}{${infer Name}}${infer Rest}`
  ? (Name extends `*${infer Bare}` ? Bare : Name) | PathNames<Rest>
  : never;
type QueryNames<Query> = Query extends `${infer Name}&${infer Rest}` ? Name | QueryNames<Rest> : Query;
/** The names of the values that a declared call carries in its path and its query. */
export type Names<Call> = Call extends `${infer Path}?${infer Query}`
  ? PathNames<Path> | QueryNames<Query>
  : PathNames<Call>;

/** A call, ready to be compared with requests. */
interface Call<Handler> {
  name: string;
  /** The fixed beginning of the path: "User/DoLogin". */
  action: string;
  method: string;
  path: RegExp;
  query: string[];
  handler: Handler;
}

/** Finds the declared call that takes a request. */
export class Routes<Handler> {
  private readonly declared: Call<Handler>[];

  constructor(tables: Record<string, Handler>[]) {
    const entries = tables.flatMap((table) => Object.entries(table));
    const names = entries.map(([name]) => name);
    const twice = names.find((name, index) => names.indexOf(name) !== index);
    if (twice) throw new Error(`Two areas declare ${twice}`);
    this.declared = entries.map(([name, handler]) => declare(name, handler));
    // A call with a fixed last segment goes before one that takes any value there.
    this.declared.sort((a, b) => a.name.split('{').length - b.name.split('{').length);
  }

  /** The path is taken apart before it is decoded: an empty segment counts, and "%2F" stays inside its segment. */
  find(method: string, address: string): { call: Call<Handler>; args: Record<string, string> } | undefined {
    const [path, query] = address.split('?');
    const values = Object.fromEntries(new URLSearchParams(query));
    for (const call of this.declared) {
      const match = call.method === method && call.path.exec(path);
      if (!match || call.query.join() !== Object.keys(values).join()) continue;
      const segments = Object.entries(match.groups ?? {}).map(([key, value]) => [
        key,
        decodeURIComponent(value),
      ]);
      return { call, args: { ...Object.fromEntries(segments), ...values } };
    }
    return undefined;
  }

  /** The calls of an action. A name that no call has is a mistake in a test. */
  callsOf(action: string): Call<Handler>[] {
    const found = this.declared.filter((call) => call.action === action);
    if (!found.length) throw new Error(`No call of the company is named ${action}`);
    return found;
  }
}

function declare<Handler>(name: string, handler: Handler): Call<Handler> {
  const [method, address] = name.split(' ');
  const [path, query] = address.split('?');
  const pattern = path
    .replaceAll('.', '\\.')
    .replace(/\{\*(\w+)\}/g, '(?<$1>.*)')
    .replace(/\{(\w+)\}/g, '(?<$1>[^/]*)');
  return {
    name,
    action: path.replace(/\/(\{.*)?$/, ''),
    method,
    path: new RegExp(`^${pattern}$`),
    query: query ? query.split('&') : [],
    handler,
  };
}
