import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { render } from '@testing-library/react-native';
import { ErrorMessage } from './ErrorMessage';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('asks to be cleared 3.5 seconds after the last message, however often it is drawn', () => {
  const cleared: string[] = [];
  // A new function each time, as callers write it.
  const message = (msg: string) => (
    <ErrorMessage msg={msg} cleanMsg={() => void cleared.push(msg)} />
  );
  const view = render(message('Wrong code'));
  jest.advanceTimersByTime(3000);
  view.rerender(message('Expired code'));
  jest.advanceTimersByTime(3000);
  view.rerender(message('Expired code'));
  expect(cleared).toEqual([]);
  jest.advanceTimersByTime(500);
  expect(cleared).toEqual(['Expired code']);

  view.rerender(message('Used code'));
  view.unmount();
  jest.advanceTimersByTime(4000);
  expect(cleared).toEqual(['Expired code']);
});
