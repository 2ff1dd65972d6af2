import { afterEach, beforeEach, describe, expect, jest, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { Text } from '@/ui/text/Text';
import { Modal, type ModalProps } from './Modal';
import { modalControllerReducer } from './modalControllerSlice';
import { ModalHost } from './ModalHost';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function show(first: ReactNode) {
  const store = configureStore({ reducer: { modalController: modalControllerReducer } });
  const app = (modals: ReactNode) => (
    <Provider store={store}>
      <ModalHost>{modals}</ModalHost>
    </Provider>
  );
  const view = render(app(first));
  return { store, change: (modals: ReactNode) => view.rerender(app(modals)) };
}

/** Named dialogs, and a diary of the ends they report. */
function dialogs() {
  const ends: string[] = [];
  const dialog = (name: string, isVisible: boolean, more?: ModalProps) => (
    <Modal key={name} isVisible={isVisible} onModalHide={() => ends.push(name)} {...more}>
      <Text>{name}</Text>
    </Modal>
  );
  return { ends, dialog };
}

const onScreen = () => screen.queryAllByText(/^[A-Z]$/).map(text => text.props.children);
const isMarked = () => screen.queryByTestId('modal-visible') !== null;

describe('one at a time', () => {
  test('the newest shows once the older one has gone, and the older one returns', () => {
    const { ends, dialog } = dialogs();
    const { change } = show([dialog('A', true), dialog('B', false)]);
    expect(onScreen()).toEqual(['A']);
    expect(isMarked()).toBe(false);
    wait(300);
    expect(isMarked()).toBe(true);

    change([dialog('A', true), dialog('B', true)]);
    expect(onScreen()).toEqual(['A']);
    expect(isMarked()).toBe(false);
    wait(300);
    expect(onScreen()).toEqual(['B']);
    expect(ends).toEqual(['A']);
    wait(300);

    change([dialog('A', true), dialog('B', false)]);
    expect(onScreen()).toEqual(['B']);
    wait(300);
    expect(onScreen()).toEqual(['A']);
    expect(ends).toEqual(['A', 'B']);
  });

  test('of two mounted together the later one shows first', () => {
    const { dialog } = dialogs();
    const { change } = show([dialog('A', true), dialog('B', true)]);
    wait(300);
    expect(onScreen()).toEqual(['B']);
    change([dialog('A', true), dialog('B', false)]);
    wait(300);
    expect(onScreen()).toEqual(['A']);
  });

  test('one asked for again comes before those mounted after it', () => {
    const { dialog } = dialogs();
    const { change } = show([dialog('A', false), dialog('B', true)]);
    wait(300);
    change([dialog('A', true), dialog('B', true)]);
    wait(300);
    expect(onScreen()).toEqual(['A']);
  });

  test('a notice waits for what was there, and makes way for what comes', () => {
    const { dialog } = dialogs();
    const notice = dialog('N', true, { isNotice: true });
    const { change } = show([dialog('A', true)]);
    wait(300);
    change([dialog('A', true), notice]);
    wait(600);
    expect(onScreen()).toEqual(['A']);
    change([dialog('A', false), notice]);
    wait(600);
    expect(onScreen()).toEqual(['N']);
    change([dialog('A', true), notice]);
    wait(600);
    expect(onScreen()).toEqual(['A']);
  });

  test('one removed while shown leaves at once, silently, and frees the way', () => {
    const { ends, dialog } = dialogs();
    const { store, change } = show([dialog('A', true), dialog('B', true)]);
    wait(300);
    change([dialog('A', true)]);
    expect(onScreen()).toEqual(['A']);
    wait(300);
    expect(isMarked()).toBe(true);
    change([]);
    expect(onScreen()).toEqual([]);
    wait(1000);
    expect(ends).toEqual([]);
    expect(store.getState().modalController.modalStack).toEqual([]);
  });
});

describe('each closing is reported once', () => {
  test.each([
    ['when shown', 400],
    ['during the entrance', 40],
    ['in the tick that opened it', 0],
  ])('%s', (_, openFor) => {
    const { ends, dialog } = dialogs();
    const { change } = show([dialog('A', false)]);
    change([dialog('A', true)]);
    if (openFor) wait(openFor);
    change([dialog('A', false)]);
    wait(1000);
    expect(onScreen()).toEqual([]);
    expect(ends).toEqual(['A']);
  });

  test('while it waits for another to leave', () => {
    const { ends, dialog } = dialogs();
    const { change } = show([dialog('A', true), dialog('B', false)]);
    wait(300);
    change([dialog('A', true), dialog('B', true)]);
    change([dialog('A', true), dialog('B', false)]);
    wait(1000);
    expect(onScreen()).toEqual(['A']);
    expect(ends).toEqual(['B']);
  });

  test.each([
    ['when shown', 300],
    ['during its entrance', 40],
  ])('not again when the owner gives up one that was pushed aside %s', (_, shownFor) => {
    const { ends, dialog } = dialogs();
    const { change } = show([dialog('A', true), dialog('B', false)]);
    wait(shownFor);
    change([dialog('A', true), dialog('B', true)]);
    wait(600);
    expect(ends).toEqual(['A']);
    change([dialog('A', false), dialog('B', true)]);
    wait(600);
    expect(ends).toEqual(['A']);
  });

  test('not for a closing that was taken back', () => {
    const { ends, dialog } = dialogs();
    const { change } = show([dialog('A', true)]);
    wait(300);
    change([dialog('A', false)]);
    wait(100);
    change([dialog('A', true)]);
    wait(600);
    expect(onScreen()).toEqual(['A']);
    expect(isMarked()).toBe(true);
    expect(ends).toEqual([]);
  });
});

describe('ways out', () => {
  const pressBackdrop = () =>
    fireEvent.press(screen.getByTestId('modal-backdrop', { includeHiddenElements: true }));

  test('the backdrop answers once the modal has come, so a double tap does not close it', () => {
    const { dialog } = dialogs();
    const onBackdropPress = jest.fn();
    show([dialog('A', true, { onBackdropPress })]);
    wait(100);
    pressBackdrop();
    expect(onBackdropPress).not.toHaveBeenCalled();
    wait(300);
    pressBackdrop();
    expect(onBackdropPress).toHaveBeenCalledTimes(1);
  });

  test('the back key asks the modal and never reaches the screen behind', () => {
    const { dialog } = dialogs();
    const [onBackdropPress, onBackButtonPress] = [jest.fn(), jest.fn()];
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    const { change } = show([dialog('A', true)]);
    const pressBack = () => {
      const [, listener] = listen.mock.lastCall as unknown as [string, () => boolean];
      return listener();
    };
    expect(pressBack()).toBe(true);
    change([dialog('A', true, { onBackdropPress })]);
    expect(pressBack()).toBe(true);
    expect(onBackdropPress).toHaveBeenCalledTimes(1);
    change([dialog('A', true, { onBackdropPress, onBackButtonPress })]);
    expect(pressBack()).toBe(true);
    expect(onBackdropPress).toHaveBeenCalledTimes(1);
    expect(onBackButtonPress).toHaveBeenCalledTimes(1);
  });
});
