import { afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import {
  appModalsReducer,
  displayAppModal,
  EAppModalStackItemType,
} from '@/core/app_modals/appModalsSlice';
import { applyTranslations } from '@/core/texts/i18n';
import { ModalHost } from '@/ui/modal/ModalHost';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import { AppModals } from './AppModals';

beforeAll(() => applyTranslations({}));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const wait = () => act(() => jest.advanceTimersByTime(1000));

function start() {
  const store = configureStore({
    reducer: { appModals: appModalsReducer, modalController: modalControllerReducer },
    middleware: getDefault => getDefault({ serializableCheck: false }),
  });
  render(
    <Provider store={store}>
      <ModalHost>
        <AppModals />
      </ModalHost>
    </Provider>,
  );
  const told: string[] = [];
  const tell = (what: string) => () => told.push(what);
  const ask = (name: string) =>
    displayAppModal({
      type: EAppModalStackItemType.ACCEPT_COVER_CHANGE,
      data: {
        onAccept: tell(`${name} accepted`),
        onCancel: tell(`${name} cancelled`),
        onModalHide: tell(`${name} gone`),
      },
    });
  return { store, told, ask, queue: () => store.getState().appModals.modalStack };
}

const accept = () => fireEvent.press(screen.getByText('acceptCoverChangeModal.newCover'));

test('dialogs queued together come up last in, first out', () => {
  const { store, told, ask, queue } = start();
  act(() => ['A', 'B', 'C'].forEach(name => store.dispatch(ask(name))));
  for (let i = 0; i < 3; i++) {
    wait();
    accept();
    wait();
  }
  expect(told.filter(what => what.includes('accepted'))).toEqual([
    'C accepted',
    'B accepted',
    'A accepted',
  ]);
  expect(queue()).toEqual([]);
});

test('a dialog pushed aside comes back when the newer one has been answered', () => {
  const { store, told, ask, queue } = start();
  act(() => void store.dispatch(ask('A')));
  wait();
  act(() => void store.dispatch(ask('B')));
  wait();
  expect(told).toEqual([]);
  accept();
  wait();
  accept();
  wait();
  expect(told).toEqual(['B accepted', 'B gone', 'A accepted', 'A gone']);
  expect(queue()).toEqual([]);
});
