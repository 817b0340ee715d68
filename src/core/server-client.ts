import { Injectable } from '@angular/core';
import { API_ENDPOINT } from '../constants/settings';
import { uploadName } from '../device/upload-name';
import { parseJson } from './ordered-json';
import { Path } from './path';
import { ErrorReply, parseOrText } from './reply';

/**
 * How a failed request reaches its caller:
 * - fails: the call is rejected with the `ErrorReply`;
 * - wholeError: the `ErrorReply` comes as if it were the reply;
 * - errorBody: what the server sent with the error comes as if it were the reply; where no answer came, the
 *   `ErrorReply` does;
 * - raw: the body comes as it is, unparsed; an error status and a page in place of an answer fail.
 */
type OnFailure = 'fails' | 'wholeError' | 'errorBody';

/**
 * Never from the cache. With it, a browser would also hold back a repeated request until the first one is answered.
 */
const GET: RequestInit = { method: 'GET', cache: 'no-store' };

/**
 * After this long a request is given up: the connection has died silently, and the user is waiting behind a cover.
 * A photo may take its time.
 */
const PATIENCE = 120_000;
const PATIENCE_WITH_FILES = 300_000;

/** With these a gateway tells that it got no answer. What the server has done it can't know. */
const GATEWAY_FAILURES = [502, 504];

/** Every request to the company's server goes through here. */
@Injectable({ providedIn: 'root' })
export class ServerClient {
  get(onFailure: 'raw', path: Path): Promise<string>;
  get(onFailure: OnFailure, path: Path): Promise<unknown>;
  get(onFailure: OnFailure | 'raw', path: Path): Promise<unknown> {
    return this.send(onFailure, path, GET);
  }

  post(onFailure: 'raw', path: Path, body: unknown): Promise<string>;
  post(onFailure: OnFailure, path: Path, body: unknown): Promise<unknown>;
  post(onFailure: OnFailure | 'raw', path: Path, body: unknown): Promise<unknown> {
    const headers: Record<string, string> = { 'Content-Type': 'application/json' };
    if (onFailure === 'raw') headers['Accept'] = '*/*';
    return this.send(onFailure, path, { method: 'POST', headers, body: JSON.stringify(body) });
  }

  /** Sends one file as a form with the field "file". */
  upload(path: Path, file: Blob, name: string): Promise<unknown> {
    const form = new FormData();
    form.append('file', file, uploadName(name));
    return this.send('fails', path, { method: 'POST', body: form });
  }

  /** Reads from a web service outside the company, as a rule JSON; a failure comes as the reply. */
  async outside(address: string, path: Path, read = parse): Promise<unknown> {
    try {
      return read(await this.exchange(address + path.text, GET));
    } catch (failure) {
      return failure;
    }
  }

  private async send(onFailure: OnFailure | 'raw', path: Path, request: RequestInit): Promise<unknown> {
    try {
      const body = await this.exchange(API_ENDPOINT + path.text, request);
      return onFailure === 'raw' ? unlessPage(body) : parse(body);
    } catch (failure) {
      const { status, error = null } = failure as ErrorReply;
      if (onFailure === 'errorBody' && status >= 400) return error;
      if (onFailure === 'errorBody' || onFailure === 'wholeError') return failure;
      throw failure;
    }
  }

  private async exchange(address: string, request: RequestInit): Promise<string> {
    let response: Response;
    let body: string;
    const patience = new AbortController();
    // On a phone, posts go through the native layer, which ignores the abort signal: so the wait is ended here.
    const givenUp = new Promise<never>((_, fail) => patience.signal.addEventListener('abort', fail));
    const longest = request.body instanceof FormData ? PATIENCE_WITH_FILES : PATIENCE;
    const end = setTimeout(() => patience.abort(), longest);
    const isUnsent = !navigator.onLine;
    try {
      response = await Promise.race([fetch(address, { ...request, signal: patience.signal }), givenUp]);
      body = await response.text();
    } catch {
      throw new ErrorReply(0, undefined, isUnsent);
    } finally {
      clearTimeout(end);
    }
    if (GATEWAY_FAILURES.includes(response.status)) throw new ErrorReply(0);
    if (!response.ok) throw new ErrorReply(response.status, parseOrText(body));
    return body;
  }
}

/** A page in place of an answer is none: hotel and site networks send their own login pages. */
function unlessPage(body: string): string {
  if (/^\s*</.test(body)) throw new ErrorReply(0);
  return body;
}

function parse(body: string): unknown {
  try {
    return body.trim() ? parseJson(body) : null;
  } catch {
    throw new ErrorReply(0);
  }
}
