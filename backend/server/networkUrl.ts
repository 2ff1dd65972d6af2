import { networkInterfaces } from 'node:os';

/** This machine's own names. */
export const LOOPBACK = ['localhost', '127.0.0.1', '[::1]'];

/** Where other devices find this server: with HOST set it answers them, too. */
export function networkUrl(port: number | string | undefined) {
  const { HOST } = process.env;
  if (!HOST || LOOPBACK.includes(HOST)) return undefined;
  const known = Object.values(networkInterfaces()).flatMap(addresses => addresses ?? []);
  const host = ['0.0.0.0', '::'].includes(HOST)
    ? known.find(({ family, internal }) => family === 'IPv4' && !internal)?.address
    : HOST;
  return host && `http://${host}:${port}`;
}
