import { beforeAll, expect, jest, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { applyTranslations } from '@/core/texts/i18n';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import { ConnectionLostModal } from './ConnectionLostModal';

let tell: (state: object) => void;

jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: (listener: (state: object) => void) => {
    tell = listener;
    return () => undefined;
  },
}));

beforeAll(() => applyTranslations({}));

test('a loss is reported once the connection is back', () => {
  const states: unknown[] = [];
  const store = configureStore({
    reducer: {
      modalController: modalControllerReducer,
      record: (_state = null, action) => {
        if (log.match(action)) states.push(action.payload.state);
        return null;
      },
    },
  });
  render(
    <Provider store={store}>
      <ConnectionLostModal />
    </Provider>,
  );
  const connect = (isConnected: boolean) =>
    act(() => tell({ isConnected, type: 'wifi', details: null }));

  connect(true);
  expect(states).toEqual(['is_connected']);
  connect(false);
  expect(states).toHaveLength(1);
  connect(true);
  expect(states).toEqual(['is_connected', 'not_connected', 'is_connected']);
});
