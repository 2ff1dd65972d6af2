import { expect, test } from '@jest/globals';
import { CANCEL as ofLibrary } from 'redux-saga';
import { CANCEL } from './CANCEL';

test('the workflow library knows cancelled promises by this name', () => {
  expect(CANCEL).toBe(ofLibrary);
});
