import { readFile } from 'node:fs/promises';
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, resolve, sep } from 'node:path';
import { Readable } from 'node:stream';
import type { ReadableStream } from 'node:stream/web';
import type { Server } from './server';

export interface Served {
  address: string;
  close: () => Promise<void>;
}

/** Serves the company together with the built app from one address; without a port, on a free one. WWW names the folder of another build. */
export async function serve(
  company: Pick<Server, 'reply'>,
  { port = 0, www = process.env.WWW || 'www' } = {},
): Promise<Served> {
  const answer = async (request: Request) => (await appFile(request, resolve(www))) ?? company.reply(request);
  const server = createServer(async (incoming, outgoing) => {
    const request = toRequest(incoming);
    const response = await answer(request).catch((error: unknown) => {
      console.error(request.method, request.url, error);
      return new Response(String(error), { status: 500 });
    });
    if (response.type === 'error') return incoming.socket.destroy();
    // Where a connection breaks that has served before, a browser repeats the request by itself.
    const headers = { ...Object.fromEntries(response.headers), connection: 'close' };
    outgoing.writeHead(response.status, headers);
    return outgoing.end(Buffer.from(await response.arrayBuffer()));
  });
  await new Promise<void>((listening, failed) => {
    server.once('error', failed).listen(port, '127.0.0.1', listening);
  });
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed());
        server.closeAllConnections();
      }),
  };
}

function toRequest(incoming: IncomingMessage): Request {
  const { method = 'GET', headers, url } = incoming;
  const body =
    method === 'GET' || method === 'HEAD' ? undefined : (Readable.toWeb(incoming) as ReadableStream);
  return new Request(`http://company${url}`, {
    method,
    headers: headers as Record<string, string>,
    body: body as BodyInit | undefined,
    duplex: 'half',
  } as RequestInit);
}

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};

/** A file of the built app, or nothing where it has none of this name. */
async function appFile(request: Request, www: string): Promise<Response | undefined> {
  const { pathname } = new URL(request.url);
  const file = join(www, decodeURIComponent(pathname === '/' ? '/index.html' : pathname));
  const type = types[extname(file)];
  if (!type || !file.startsWith(www + sep)) return undefined;
  const content = await readFile(file).catch(() => undefined);
  const headers = { 'content-type': type, 'cache-control': `max-age=${keepFor(pathname)}` };
  return content && new Response(type === types['.html'] ? marked(content) : content, { headers });
}

/** Tells the app that it may open any screen by a link: here, nobody can be made to sign anything real. */
const marked = (page: Buffer) =>
  page.toString().replace('<head>', '<head><script>SERVED_BY_SAMPLE_COMPANY = true</script>');

/** For how many seconds a browser may keep a file: a part of the build for ever, since its name tells its content. */
function keepFor(pathname: string): number {
  if (pathname.startsWith('/assets/')) return 60;
  return /-[\w-]{8}\.(js|css)$/.test(pathname) ? 31_536_000 : 0;
}
