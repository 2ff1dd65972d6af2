import type { Action } from '@reduxjs/toolkit';
import { expect, jest, test } from '@jest/globals';
import { take } from 'typed-redux-saga';
import { runSaga, store } from '@/root/store/store';
import { runLateSaga } from './runLateSaga';

const heard: string[] = [];
const isOurs = ({ type }: Action) => type.startsWith('test/');

function* mockSaga() {
  while (true) heard.push((yield* take(isOurs)).type);
}

jest.mock('@/root/store/store', () =>
  jest
    .requireActual<typeof import('@/root/store/createAppStore')>('@/root/store/createAppStore')
    .createAppStore(),
);
jest.mock('./lateParts', () => ({
  lateParts: {
    wait: () =>
      new Promise(resolve => {
        setTimeout(() => resolve({ lateSaga: mockSaga }), 20);
      }),
  },
}));

test('workflows that come late get what happened before them, then all that follows', async () => {
  runSaga(runLateSaga);
  store.dispatch({ type: 'test/first' });
  store.dispatch({ type: 'test/second' });
  expect(heard).toEqual([]);
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(heard).toEqual(['test/first', 'test/second']);
  store.dispatch({ type: 'test/third' });
  expect(heard).toEqual(['test/first', 'test/second', 'test/third']);
});
