import { TestBed } from '@angular/core/testing';
import { path } from './path';
import { ErrorReply } from './reply';
import { ServerClient } from './server-client';

describe('a link that has gone dead', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal('fetch', () => new Promise(() => undefined));
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('ends a request, and a file later', async () => {
    const server = TestBed.inject(ServerClient);
    const ended = vi.fn();
    server.get('fails', path`User/GetUserNames/`).catch(ended);
    server.upload(path`Leave/UploadLeaveDocument`, new Blob(['a photo']), 'site.jpg').catch(ended);

    await vi.advanceTimersByTimeAsync(2 * 60_000);
    expect(ended).toHaveBeenCalledExactlyOnceWith(new ErrorReply(0));
    await vi.advanceTimersByTimeAsync(8 * 60_000);
    expect(ended).toHaveBeenCalledTimes(2);
  });
});
