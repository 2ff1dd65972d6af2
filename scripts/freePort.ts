import { createServer } from 'node:net';
import { giveUp } from './giveUp.ts';

/** A browser asks either address of "localhost", whichever its machine names first. */
const hosts = ['127.0.0.1', '::1', process.env.HOST].filter(Boolean);

/** Answers what is in the way, or nothing. An address that this machine doesn't have isn't. */
async function obstacleAt(port: number) {
  for (const host of hosts) {
    const code = await new Promise<string | undefined>(resolve => {
      const probe = createServer();
      probe.once('error', (error: NodeJS.ErrnoException) => resolve(error.code));
      probe.listen({ port, host }, () => probe.close(() => resolve(undefined)));
    });
    if (code === 'EADDRINUSE' || code === 'EACCES') return code;
  }
}

export const isFree = async (port: number) => !(await obstacleAt(port));

/** The port of the backend, tried before anything slow is done for it. */
export async function askedPort() {
  const { PORT = '4000' } = process.env;
  const port = Number(PORT);
  if (!/^\d+$/.test(PORT) || port > 65_535)
    return giveUp(`PORT is set to "${PORT}". It has to be a number up to 65535, such as 4000.`);
  const obstacle = await obstacleAt(port);
  if (!obstacle) return port;
  if (obstacle === 'EACCES')
    return giveUp(`You have no right to use port ${port}. Take another: PORT=4000 npm start`);
  return giveUp(
    `Port ${port} is in use, perhaps by another "npm start". ` +
      `End that program, or take another port and file: ` +
      `PORT=${port + 1} DATA=.local/state-${port + 1}.json npm start` +
      (process.platform === 'win32' ? ' (here: the two as lines of a file ".env")' : ''),
  );
}
