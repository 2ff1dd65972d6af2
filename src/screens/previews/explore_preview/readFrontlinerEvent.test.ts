import { expect, test } from '@jest/globals';
import { readFrontlinerEvent } from './readFrontlinerEvent';

const SITE = 'https://preview.test';
const event = { action: 'event', data: { step: 'intro', org_id: 1, ip: 'x' } };

test.each([
  ['of the preview page', SITE, event, { step: 'intro' }],
  ['of another page', 'https://evil.example', event, undefined],
  ['with another action', SITE, { ...event, action: 'close' }, undefined],
  ['without fields', SITE, { action: 'event', data: 'intro' }, undefined],
  ['that is a text', SITE, 'event', undefined],
])('a message %s', (_, origin, data, fields) => {
  expect(readFrontlinerEvent({ origin, data }, [SITE])).toEqual(fields);
});
