import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { applyTranslations } from '@/core/texts/i18n';
import copySuccessToast from '../../../backend/texts/copySuccessToast/en.json';
import networkErrorToast from '../../../backend/texts/networkErrorToast/en.json';
import { EToastTypes } from './EToastTypes';
import { showToast } from './showToast';
import { toast } from './toast';
import { ToastHost } from './ToastHost';

const logged: unknown[] = [];

beforeEach(async () => {
  await applyTranslations({ en: { translation: { copySuccessToast, networkErrorToast } } });
  jest.useFakeTimers();
  logged.length = 0;
  const store = configureStore({
    reducer: (state: object = {}, { type, payload }: { type: string; payload?: object }) => {
      if (type === 'appActivity/logError') logged.push(payload);
      return state;
    },
  });
  render(
    <Provider store={store}>
      <ToastHost />
    </Provider>,
  );
});
afterEach(() => {
  act(() => jest.runAllTimers());
  jest.useRealTimers();
});

test('a failure while the banner is up keeps it up, with one error record for each banner', () => {
  const banners = () => screen.queryAllByText(networkErrorToast.title);
  act(() => showToast(EToastTypes.networkError));
  act(() => jest.advanceTimersByTime(3000));
  act(() => showToast(EToastTypes.networkError));
  act(() => jest.advanceTimersByTime(3000));
  expect(banners()).toHaveLength(1);
  expect(logged).toEqual([{ event: 'SomethingWentWrong: show' }]);

  act(() => jest.advanceTimersByTime(3000));
  expect(banners()).toHaveLength(0);
  act(() => showToast(EToastTypes.networkError));
  expect(logged).toHaveLength(2);
});

test.each([
  [undefined, '“Fire drill” has been copied'],
  [false as const, '“Fire drill” has been copied'],
  ['Acme', '“Fire drill” has been copied to Acme'],
])('a copy to the organization %s says where it went', (workspaceName, text) => {
  act(() => showToast(EToastTypes.copySuccess, { veskName: 'Fire drill', workspaceName }));
  expect(screen.getByText(text)).toBeTruthy();
});

test('the newest three notices stay', () => {
  act(() => ['one', 'two', 'three', 'four'].forEach(text => toast(text)));
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual([
    'two',
    'three',
    'four',
  ]);
});
