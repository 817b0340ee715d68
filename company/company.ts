import { API_ENDPOINT } from '../src/constants/settings';
import { Approvals } from './approvals';
import { areas } from './areas';
import { type Handler, json, type Received } from './calls';
import { people, type Person, projects } from './people';

/** What a test has changed about one action. */
interface Switch {
  answer?: Handler;
  wait?: Promise<void>;
}

/** The company's server, played in memory: one function from a request to its reply. */
export class Company {
  readonly people: Record<keyof typeof people, Person> = structuredClone(people);
  readonly projects = structuredClone(projects);
  readonly approvals = new Approvals(this);

  /** Every request that a call has taken, in the order of arrival. */
  readonly received: Received[] = [];
  /** Requests that no call takes. */
  readonly unknown: string[] = [];

  private readonly switches = new Map<string, Switch>();

  constructor() {
    for (const area of areas) area.seed(this);
  }

  person(userId: string | number): Person | undefined {
    return Object.values(this.people).find(({ user }) => user.UserID === Number(userId));
  }

  async reply(request: Request): Promise<Response> {
    const address = request.url.slice(new URL(request.url).origin.length);
    const path = address.startsWith(API_ENDPOINT) ? address.slice(API_ENDPOINT.length) : address;
    const found = find(request.method, path);
    if (!found) {
      this.unknown.push(`${request.method} ${path}`);
      return new Response(`The company knows no ${request.method} ${path}`, { status: 404 });
    }
    const { call, args } = found;
    const received = { call: call.name, method: request.method, path, args, body: await content(request) };
    this.received.push(received);

    await this.switches.get(call.action)?.wait;
    const answer = this.switches.get(call.action)?.answer ?? call.handler;
    const reply = await answer({ ...received, company: this });
    return reply instanceof Response ? reply : json(reply);
  }

  /** The requests of one action ("User/DoLogin") so far. */
  calls(action: string): Received[] {
    const names = known(action).map((call) => call.name);
    return this.received.filter((received) => names.includes(received.call));
  }

  /** From now on the action answers with this status, or, without one, the connection breaks. */
  fail(action: string, status = 0, body?: unknown): void {
    this.answer(action, () => (status ? json(body, status) : Response.error()));
  }

  /** From now on the action answers this JSON value, or what the given function returns. */
  answer(action: string, value: unknown): void {
    this.switch(action, { answer: typeof value === 'function' ? (value as Handler) : () => value });
  }

  /** From now on requests of the action wait, until the returned function is called. */
  hold(action: string): () => void {
    let release = () => {};
    const wait = new Promise<void>((resolve) => (release = resolve));
    this.switch(action, { wait });
    return () => {
      if (this.switches.get(action)?.wait === wait) this.switch(action, { wait: undefined });
      release();
    };
  }

  /** The action answers as usual again. */
  mend(action: string): void {
    this.switch(action, { answer: undefined });
  }

  private switch(action: string, change: Switch): void {
    known(action);
    this.switches.set(action, { ...this.switches.get(action), ...change });
  }
}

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
function find(method: string, address: string): { call: Call; args: Record<string, string> } | undefined {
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

function known(action: string): Call[] {
  const found = declared.filter((call) => call.action === action);
  if (!found.length) throw new Error(`No call of the company is named ${action}`);
  return found;
}

async function content(request: Request): Promise<unknown> {
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData();
  const text = await request.text();
  return text ? JSON.parse(text) : undefined;
}
