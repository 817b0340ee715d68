/*
 * Runs `ServerClient` against stubs of `fetch` and checks what its callers get where no usable
 * answer comes: a rejection with an `ErrorReply`, at once for a login page and after a time limit
 * for silence.
 */
import { TestBed } from '@angular/core/testing';
import { path } from './path';
import { ErrorReply } from './reply';
import { ServerClient } from './server-client';

it('takes a login page of the network for a failure, also where the reply is read raw', async () => {
  // The stub builds a new `Response` for each call, since a body can be read only once.
  vi.stubGlobal('fetch', async () => new Response('\n<!doctype html><title>Guest Wi-Fi</title>'));
  const client = TestBed.inject(ServerClient);
  await expect(client.post('raw', path`OnDuty/AddOnDuty`, {})).rejects.toBeInstanceOf(ErrorReply);
  await expect(client.post('fails', path`Leave/AddLeave`, {})).rejects.toBeInstanceOf(ErrorReply);
  vi.unstubAllGlobals();
});

describe('a server that never answers', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    // This stub ignores the abort signal, so what ends the wait is the race against `givenUp`.
    vi.stubGlobal('fetch', () => new Promise(() => undefined));
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('keeps the user waiting for two minutes at most, and for five with a file', async () => {
    const client = TestBed.inject(ServerClient);
    const settled: string[] = [];
    const failed = (name: string) => (failure: unknown) => {
      settled.push(name);
      expect(failure).toEqual(new ErrorReply(0));
    };
    client.get('fails', path`User/GetUser`).catch(failed('get'));
    client.post('fails', path`User/DoLogin`, {}).catch(failed('post'));
    client.upload(path`File/Upload`, new Blob(), 'photo.jpg').catch(failed('upload'));

    // The steps add up to 120 s for `get` and `post`, and to 300 s for the upload, whose body is a
    // `FormData`.
    await vi.advanceTimersByTimeAsync(119_000);
    expect(settled).toEqual([]);
    await vi.advanceTimersByTimeAsync(1000);
    expect(settled).toEqual(['get', 'post']);
    await vi.advanceTimersByTimeAsync(179_000);
    expect(settled).toEqual(['get', 'post']);
    await vi.advanceTimersByTimeAsync(1000);
    expect(settled).toEqual(['get', 'post', 'upload']);
  });
});
