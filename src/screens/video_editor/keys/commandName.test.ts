import { expect, test } from '@jest/globals';
import { commandName } from './commandName';

const none = { ctrlKey: false, metaKey: false, shiftKey: false, altKey: false };

test.each([
  ['German', 'z', 'KeyY', { ctrlKey: true }, 'Ctrl+Z'],
  ['German', 'Y', 'KeyZ', { ctrlKey: true, shiftKey: true }, 'Ctrl+Shift+Y'],
  ['French', 'z', 'KeyW', { metaKey: true }, 'Ctrl+Z'],
  ['French', 'q', 'KeyA', {}, 'Q'],
  ['French', 'é', 'Digit2', {}, 'É'],
  ['Spanish', 'ñ', 'Semicolon', {}, 'Ñ'],
  ['Hebrew', 'ז', 'KeyZ', { ctrlKey: true }, 'Ctrl+Z'],
  ['Hebrew', '/', 'KeyQ', {}, 'Q'],
  ['Hebrew', "'", 'KeyW', {}, 'W'],
  ['English', "'", 'Quote', {}, "'"],
  ['any', ' ', 'Space', {}, 'Space'],
  ['any', 'ArrowLeft', 'Numpad4', { altKey: true }, 'Alt+ArrowLeft'],
])('on %s keyboards %s (%s) with %j is %s', (_, key, code, held, expected) => {
  expect(commandName({ ...none, ...held, key, code })).toBe(expected);
});
