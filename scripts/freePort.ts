import { createServer } from 'node:net';
import { giveUp } from './giveUp.ts';

export function isFree(port: number) {
  return new Promise<boolean>(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen({ port, host: process.env.HOST ?? 'localhost' }, () =>
      probe.close(() => resolve(true)),
    );
  });
}

/** The port of the backend, tried before anything slow is done for it. */
export async function askedPort() {
  const port = Number(process.env.PORT ?? 4000);
  if (await isFree(port)) return port;
  return giveUp(
    `Port ${port} is in use, perhaps by another "npm start". ` +
      `End that program, or take another port and file: ` +
      `PORT=${port + 1} DATA=.local/state-${port + 1}.json npm start`,
  );
}
