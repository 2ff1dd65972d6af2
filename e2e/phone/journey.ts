import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { LocalBackend } from '../harness/LocalBackend';
import { Phone } from './Phone';
import type { PhoneOs } from './PhoneSystem';

export interface Given {
  phone: Phone;
  backend: LocalBackend;
}

/** In ms, for what a journey waits for on the server; a busy machine needs a small part of it. */
const PATIENCE = 300_000;

/** One for each file of journeys. */
const server = LocalBackend.start();
after(async () => (await server).stop());

/** Runs on both kinds of phones, each time with fresh records and an app that was never opened. */
export function journey(
  title: string,
  run: (given: Given) => Promise<void>,
  systems: PhoneOs[] = ['android', 'ios'],
) {
  for (const os of systems) {
    test(`${title}, ${os}`, { timeout: PATIENCE }, async () => {
      const backend = await server;
      await backend.reset('demo');
      const phone = new Phone(os, backend.url);
      try {
        await run({ phone, backend });
        assert.equal(phone.failure, undefined);
      } finally {
        phone.kill();
      }
    });
  }
}
