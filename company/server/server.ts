import { API_ENDPOINT } from '../../src/constants/settings';
import { json } from './replies';
import { Routes } from './routes';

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
export type Answer<Company, Names extends string = string> = (
  request: Received<Names> & { company: Company },
) => unknown;

/** What a test has changed about one action. */
interface Switch {
  answer?: Answer<never>;
  /** It does what it is asked, but nobody hears of it. */
  isUnheard?: boolean;
  /** Requests with these values wait for the promise. */
  held?: { only: Record<string, string>; until: Promise<void> };
}

/** A server played in memory: one function from a request to its reply, and the switches by which a test spoils it. */
export class Server {
  /** Every request that a call has taken, in the order of arrival. */
  readonly received: Received[] = [];
  /** Requests that no call takes. */
  readonly unknown: string[] = [];

  private readonly routes: Routes<Answer<never>>;
  private readonly switches = new Map<string, Switch>();

  /** Each answer is handed this very server as its `company`. */
  constructor(tables: Record<string, Answer<never>>[]) {
    this.routes = new Routes(tables);
  }

  async reply(request: Request): Promise<Response> {
    const address = request.url.slice(new URL(request.url).origin.length);
    const path = address.startsWith(API_ENDPOINT) ? address.slice(API_ENDPOINT.length) : address;
    const found = this.routes.find(request.method, path);
    if (!found) {
      this.unknown.push(`${request.method} ${path}`);
      return new Response(`The company knows no ${request.method} ${path}`, { status: 404 });
    }
    const { call, args } = found;
    const received = { call: call.name, method: request.method, path, args, body: await content(request) };
    this.received.push(received);

    const held = this.switches.get(call.action)?.held;
    if (held && Object.entries(held.only).every(([name, value]) => args[name] === value)) await held.until;
    const answer = this.switches.get(call.action)?.answer ?? call.handler;
    const reply = await answer({ ...received, company: this as never });
    if (this.switches.get(call.action)?.isUnheard) return Response.error();
    return reply instanceof Response ? reply : json(reply);
  }

  /** The requests of one action ("User/DoLogin") so far. */
  calls(action: string): Received[] {
    const names = this.routes.callsOf(action).map((call) => call.name);
    return this.received.filter((received) => names.includes(received.call));
  }

  /** From now on the action answers with this status, or, without one, the connection breaks. */
  fail(action: string, status = 0, body?: unknown): void {
    this.answer(action, () => (status ? json(body, status) : Response.error()));
  }

  /** From now on the action does its work, but the connection breaks before the answer. */
  loseAnswer(action: string): void {
    this.switch(action, { isUnheard: true });
  }

  /** From now on the action answers this JSON value, or what the given function returns. */
  answer(action: string, value: unknown): void {
    this.switch(action, { answer: typeof value === 'function' ? (value as Answer<never>) : () => value });
  }

  /**
   * From now on requests of the action wait, until the returned function is called;
   * with values ({ userId: '2' }), only those that carry them in the address.
   */
  hold(action: string, only: Record<string, string> = {}): () => void {
    let release = () => {};
    const held = { only, until: new Promise<void>((resolve) => (release = resolve)) };
    this.switch(action, { held });
    return () => {
      if (this.switches.get(action)?.held === held) this.switch(action, { held: undefined });
      release();
    };
  }

  /** The action answers as usual again. */
  mend(action: string): void {
    this.switch(action, { answer: undefined, isUnheard: undefined });
  }

  private switch(action: string, change: Switch): void {
    this.routes.callsOf(action);
    this.switches.set(action, { ...this.switches.get(action), ...change });
  }
}

/** What was posted. */
async function content(request: Request): Promise<unknown> {
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData();
  const text = await request.text();
  return text ? JSON.parse(text) : undefined;
}
