import { TestBed } from '@angular/core/testing';
import { path } from './path';
import { ErrorReply } from './reply';
import { ServerClient } from './server-client';

describe('a server that never answers', () => {
  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal('fetch', () => new Promise(() => undefined));
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('keeps the user waiting for two minutes at most, but an upload may take its time', async () => {
    const client = TestBed.inject(ServerClient);
    const settled: string[] = [];
    const failed = (name: string) => (failure: unknown) => {
      settled.push(name);
      expect(failure).toEqual(new ErrorReply(0));
    };
    client.get('fails', path`User/GetUser`).catch(failed('get'));
    client.post('fails', path`User/DoLogin`, {}).catch(failed('post'));
    client.upload(path`File/Upload`, new Blob(), 'photo.jpg').catch(failed('upload'));

    await vi.advanceTimersByTimeAsync(119_000);
    expect(settled).toEqual([]);
    await vi.advanceTimersByTimeAsync(1000);
    expect(settled).toEqual(['get', 'post']);
    await vi.advanceTimersByTimeAsync(600_000);
    expect(settled).toEqual(['get', 'post']);
  });
});
