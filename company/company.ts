import { API_ENDPOINT } from '../src/constants/settings';
import { Approvals } from './approvals';
import { areas } from './areas';
import { type Handler, json, type Received } from './calls';
import { people, type Person, projects, type Role } from './people';
import { callsOf, content, find } from './routes';

/** What a test has changed about one action. */
interface Switch {
  answer?: Handler;
  /** Requests with these values wait for the promise. */
  held?: { only: Record<string, string>; until: Promise<void> };
}

/** The company's server, played in memory: one function from a request to its reply. */
export class Company {
  readonly people: Record<Role, Person> = structuredClone(people);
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

    const held = this.switches.get(call.action)?.held;
    if (held && Object.entries(held.only).every(([name, value]) => args[name] === value)) await held.until;
    const answer = this.switches.get(call.action)?.answer ?? call.handler;
    const reply = await answer({ ...received, company: this });
    return reply instanceof Response ? reply : json(reply);
  }

  /** The requests of one action ("User/DoLogin") so far. */
  calls(action: string): Received[] {
    const names = callsOf(action).map((call) => call.name);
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
    this.switch(action, { answer: undefined });
  }

  private switch(action: string, change: Switch): void {
    callsOf(action);
    this.switches.set(action, { ...this.switches.get(action), ...change });
  }
}
