import { areas } from './areas';
import type { Handler } from './calls';

/** A call, ready to be compared with requests. */
interface Call {
  name: string;
  /** The fixed beginning of the path: "User/DoLogin". */
  action: string;
  method: string;
  path: RegExp;
  query: string[];
  handler: Handler;
}

const declared = areas.flatMap((area) =>
  Object.entries(area.table).map(([name, handler]) => declare(name, handler)),
);
const twice = declared.find((call, index) => declared.findIndex(({ name }) => name === call.name) !== index);
if (twice) throw new Error(`Two areas declare ${twice.name}`);
// A call with a fixed last segment goes before one that takes any value there.
declared.sort((a, b) => a.name.split('{').length - b.name.split('{').length);

function declare(name: string, handler: Handler): Call {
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

/** The path is taken apart before it is decoded: an empty segment counts, and "%2F" stays inside its segment. */
export function find(
  method: string,
  address: string,
): { call: Call; args: Record<string, string> } | undefined {
  const [path, query] = address.split('?');
  const values = Object.fromEntries(new URLSearchParams(query));
  for (const call of declared) {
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
export function callsOf(action: string): Call[] {
  const found = declared.filter((call) => call.action === action);
  if (!found.length) throw new Error(`No call of the company is named ${action}`);
  return found;
}

/** What was posted. */
export async function content(request: Request): Promise<unknown> {
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData();
  const text = await request.text();
  return text ? JSON.parse(text) : undefined;
}
