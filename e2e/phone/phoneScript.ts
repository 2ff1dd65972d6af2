import { readFileSync } from 'node:fs';
import { Script } from 'node:vm';
import { buildPhone } from '../../scripts/buildPhone';
import type { PhoneOs } from './PhoneSystem';

const scripts: Partial<Record<PhoneOs, Promise<Script>>> = {};

async function read(os: PhoneOs) {
  const filename = await buildPhone(os);
  return new Script(readFileSync(filename, 'utf8'), { filename });
}

/** The app's script, read once for all launches of a test file. */
export const phoneScript = (os: PhoneOs) => (scripts[os] ??= read(os));
