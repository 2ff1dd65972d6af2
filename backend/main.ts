import { DEMO_PASSWORD } from './accounts/passwords';
import { prepareStories } from './demo/stories/storyRoutes';
import { ffmpegPath } from './media/ffmpeg';
import { prepareMedia } from './media/prepareMedia';
import { createServer } from './server/createServer';
import { networkUrl } from './server/networkUrl';

const { PORT = '4000', HOST = 'localhost', DATA, WEB_BUILD = '.local/web' } = process.env;

const fail = (error: unknown): never => {
  const { code, message } = error as NodeJS.ErrnoException;
  const isTaken = code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${PORT} is in use. Choose another: PORT=4001` : message);
  process.exit(1);
};

const { app, backend } = await createServer({
  data: DATA || undefined,
  webBuild: WEB_BUILD,
}).catch(fail);
await app.listen({ port: Number(PORT), host: HOST }).catch(fail);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => app.close().then(() => process.exit(0)));
}

const address = app.server.address();
const port = typeof address === 'object' ? address?.port : PORT;
const url = process.env.APP_URL ?? `http://localhost:${port}`;
const others = networkUrl(port);
console.log(`
  Web app      ${url}/
  Phone app    ${url}/phone${others ? `\n  For others   ${others}/ in your network` : ''}
  Accounts     ana@acme.test (creator), ben@acme.test (member), password ${DEMO_PASSWORD}
`);
const hasFfmpeg = Boolean(ffmpegPath());
if (!hasFfmpeg)
  console.log('  No ffmpeg here: the demo has pictures only. FFMPEG_PATH can name one.\n');
console.log(`ready ${url}`);

// Whoever keeps the state stays for a while: messages are read here, and films are there when one is opened.
if (DATA) {
  backend.outbox.onSend = ({ to, text }) => console.log(`To ${to}: ${text}`);
  if (hasFfmpeg) {
    await prepareMedia()
      .then(() => prepareStories(backend.store))
      .catch((error: Error) => console.error(error.message));
  }
}
