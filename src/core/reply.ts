import { ERROR_MESSAGE } from '../constants/texts/common';
import { parseJson } from './ordered-json';

/** A request that failed: with an HTTP error status or, with status 0, without an answer that can be read. */
export class ErrorReply extends Error {
  override readonly name = 'ErrorReply';

  constructor(
    readonly status: number,
    /** What the server sent with the error. */
    readonly error?: unknown,
    /** The phone had no connection: the request has gone nowhere. */
    readonly isUnsent = false,
  ) {
    super(status ? `The server answered with status ${status}` : 'No answer of the server came');
  }

  /** Whether no answer came that tells if the server has done it. */
  leavesOpen(): boolean {
    return this.status < 400 && this.error === undefined && !this.isUnsent;
  }
}

/** What came lacks what an action needs: the action ends, and the user reads what the server has said instead. */
export class UnusableReply extends ErrorReply {
  constructor(reply: unknown = null) {
    super(0, reply);
  }
}

/** Hands on a failed request as if it were the reply: `request.catch(asReply)`. Any other error is our own mistake. */
export const asReply = (failure: unknown): ErrorReply => {
  if (failure instanceof ErrorReply) return failure;
  throw failure;
};

/** The server says yes with 1, true or "1", and no with 0, false or "0". */
export const isOne = (value: unknown) => value === 1 || value === true || value === '1';
export const isZero = (value: unknown) => value === 0 || value === false || value === '0';

/**
 * Whether the server did it, for a call whose answers nobody has described: 0, false and a record with a `Message`
 * say no, be it as a text, and anything else says yes.
 */
export function isNoRefusal(reply: unknown): boolean {
  const answer = typeof reply === 'string' ? parseOrText(reply) : reply;
  return !isZero(answer) && !(isRecord(answer) && 'Message' in answer);
}

/** What a body holds: JSON, nothing, or else a plain text. */
export function parseOrText(body: string): unknown {
  try {
    return body.trim() ? parseJson(body) : undefined;
  } catch {
    return body;
  }
}

/** A count or an identifier, as a number or as its text. */
export const isAboveZero = (value: unknown) =>
  (typeof value === 'number' || typeof value === 'string') && Number(value) > 0;

/** A figure that may be a text, missing or emptied, to reckon with. */
export const numberOrZero = (value: unknown) => Number(value) || 0;

/** What the server may send where there are no rows: nothing at all, 0, an empty text or an empty list. */
export const isNothing = (reply: unknown) =>
  reply === undefined ||
  reply === null ||
  reply === '' ||
  isZero(reply) ||
  (Array.isArray(reply) && reply.length === 0);

/** Identifiers compare by value: some arrive as numbers, others as texts. */
export const sameId = (a: unknown, b: unknown) => a != null && b != null && String(a) === String(b);

/**
 * The reply as a list of rows; nothing when it is no list. A null among the rows costs no other. Nulls alone are no
 * list either: an empty one would say that nothing is there, or that nobody comes next.
 */
export function list<Row>(reply: unknown): Row[] | undefined {
  if (!Array.isArray(reply)) return undefined;
  if (!reply.includes(null)) return reply;
  const rows = reply.filter((row) => row !== null);
  return rows.length ? rows : undefined;
}

/** For a call that has many ways of saying that there are no rows: whatever is no list counts as none. */
export const rowsIfAny = <Row>(reply: unknown): Row[] => list<Row>(reply) ?? [];

/** One of the named tables of a data set. */
export const table = <Row>(reply: unknown, name = 'Table'): Row[] | undefined =>
  isRecord(reply) ? list<Row>(reply[name]) : undefined;

/**
 * The tables of a data set, if it holds at least one. Being a record is not enough: an error's body is one too.
 */
export function dataSet<Tables>(reply: unknown): Partial<Tables> | undefined {
  if (!isRecord(reply)) return undefined;
  const names = Object.keys(reply).filter((name) => /^Table\d*$/.test(name) && list(reply[name]));
  return names.length
    ? (Object.fromEntries(names.map((name) => [name, list(reply[name])])) as Tables)
    : undefined;
}

/** For a call that leaves the table out where it has no rows. Only a reply without a body counts as a failure. */
export const tableIfAny = <Row>(reply: unknown, name?: string): Row[] | undefined =>
  reply === null ? undefined : (table<Row>(reply, name) ?? []);

/** For a call that answers these words where it has no rows: `rowsUnless(NO_records_FOUND, table<Slip>)`. */
export const rowsUnless =
  <Row>(none: string, read: (reply: unknown) => Row[] | undefined) =>
  (reply: unknown) =>
    reply === none ? [] : read(reply);

/** The rows of a reply that wraps them in a list of one: [[row, row]]. */
export const firstList = <Row>(reply: unknown): Row[] | undefined =>
  Array.isArray(reply) ? list(reply[0]) : undefined;

/** The first row of a bare list. */
export const firstRow = <Row>(reply: unknown): Row | undefined => {
  const row = list(reply)?.[0];
  return isRecord(row) ? (row as Row) : undefined;
};

/** The text that a reply or a failure holds for the user, if any. A web server's error page is none. */
export function textOf(reply: unknown): string | undefined {
  if (reply instanceof ErrorReply) return textOf(reply.error);
  if (typeof reply === 'string') return /^\s*(<|$)/.test(reply) ? undefined : reply;
  return typeof reply === 'number' || typeof reply === 'boolean' ? String(reply) : undefined;
}

/**
 * Why the server refused, for the user: its own words, or the general message where it sent only a flag, a number
 * or a record.
 */
export function wordsOf(reply: unknown): string {
  const text = textOf(reply);
  return text && !/^\s*(-?[\d.]+|true|false|null|\{.*)\s*$/is.test(text) ? text : ERROR_MESSAGE;
}

/** Whether a reply is a record, such as a data set with or without its tables. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Error);
