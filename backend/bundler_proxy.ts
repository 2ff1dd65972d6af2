import { request as ask } from 'node:http';
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import type { FastifyInstance } from 'fastify';
import { fillPage } from '../scripts/fillPage';

const pages: Record<string, string> = {
  '/': '/',
  '/phone': '/phone.html',
  '/phone/app': '/',
  '/signed-in.html': '/signed-in.html',
};
const sockets = ['/hot', '/message'];
const tools = ['/symbolicate', '/open-stack-frame'];

const pathOf = (url: string) => url.split('?')[0].replace(/(.)\/$/, '$1');

/** True for what the page asks of the bundler; the API has no such addresses. */
function isBundlerPath(url: string) {
  const path = pathOf(url);
  return (
    path in pages ||
    /\.(bundle|map)$/.test(path) ||
    tools.includes(path) ||
    (path.startsWith('/assets') && url.includes('unstable_path='))
  );
}

/**
 * Serves pages, bundle and assets of a running bundler from the backend's own address, so that the
 * app in development has one origin as it has when built.
 */
export function registerBundlerProxy(app: FastifyInstance, bundlerUrl: string) {
  app.addHook('onRequest', async (request, reply) => {
    if (!isBundlerPath(request.url)) return;
    reply.hijack();
    forward(request.raw, reply.raw, bundlerUrl);
  });
  app.server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    if (sockets.includes(request.url?.split('?')[0] ?? '')) {
      connect(request, socket, head, bundlerUrl);
    }
  });
}

function forward(request: IncomingMessage, response: ServerResponse, bundlerUrl: string) {
  const { url = '/' } = request;
  const page = pages[pathOf(url)];
  // The bundler writes the host it was asked by into its addresses: it keeps the browser's.
  const headers = { ...request.headers };
  if (page) delete headers['accept-encoding'];
  const upstream = ask(
    new URL(page ?? url, bundlerUrl),
    { method: request.method, headers },
    async answer => {
      if (!page) {
        response.writeHead(answer.statusCode ?? 502, answer.headers);
        answer.pipe(response);
        return;
      }
      const parts: Buffer[] = [];
      for await (const part of answer) parts.push(part as Buffer);
      response.writeHead(answer.statusCode ?? 502, { 'content-type': 'text/html; charset=utf-8' });
      response.end(fillPage(Buffer.concat(parts).toString()));
    },
  );
  upstream.on('error', error => {
    if (response.headersSent) return response.destroy();
    response.writeHead(502, { 'content-type': 'text/plain; charset=utf-8' });
    response.end(`The bundler at ${bundlerUrl} does not answer (${error.message}).`);
  });
  response.on('close', () => upstream.destroy());
  request.pipe(upstream);
}

function connect(request: IncomingMessage, socket: Duplex, head: Buffer, bundlerUrl: string) {
  const upstream = ask(new URL(request.url ?? '/', bundlerUrl), { headers: request.headers });
  upstream.on('upgrade', (answer, bundler, firstBytes) => {
    const { rawHeaders } = answer;
    const lines = rawHeaders.flatMap((name, i) =>
      i % 2 === 0 ? [`${name}: ${rawHeaders[i + 1]}`] : [],
    );
    socket.write(['HTTP/1.1 101 Switching Protocols', ...lines, '', ''].join('\r\n'));
    socket.write(firstBytes);
    bundler.write(head);
    socket.pipe(bundler).pipe(socket);
    socket.on('error', () => bundler.destroy());
    bundler.on('error', () => socket.destroy());
    socket.on('close', () => bundler.destroy());
  });
  upstream.on('response', () => socket.destroy());
  upstream.on('error', () => socket.destroy());
  socket.on('error', () => upstream.destroy());
  upstream.end();
}
