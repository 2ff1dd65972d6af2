import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { ModalHost } from '@/ui/modal/ModalHost';
import { modalControllerReducer } from '@/ui/modal/modalControllerSlice';
import { Text } from '@/ui/text/Text';
import { BottomPanel } from './BottomPanel';
import { registerBottomPanelMenus, type MenuProps } from './bottomPanelMenus';
import { bottomPanelReducer, showBottomPanel } from './bottomPanelSlice';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

registerBottomPanelMenus({
  LogoutMenu: ({ onLogout, onClosePanel }: MenuProps<'LogoutMenu'>) => (
    <Text onPress={() => onClosePanel(onLogout)}>Log out</Text>
  ),
  LanguageSelectMenu: () => <Text>Languages</Text>,
});

function start() {
  const actions: UnknownAction[] = [];
  const store = configureStore({
    reducer: {
      bottomPanel: bottomPanelReducer,
      modalController: modalControllerReducer,
      record: (_state = null, action) => {
        actions.push(action);
        return null;
      },
    },
    middleware: getDefault => getDefault({ serializableCheck: false }),
  });
  render(
    <Provider store={store}>
      <ModalHost>
        <BottomPanel />
      </ModalHost>
    </Provider>,
  );
  return { store, actions };
}

const wait = () => act(async () => void (await jest.advanceTimersByTimeAsync(600)));
const openLogout = (onLogout: () => void, onModalHide?: () => void) =>
  showBottomPanel({
    componentName: 'LogoutMenu',
    componentProps: { imageSource: 0, onLogout, onModalHide },
  });

test('an action that fails is reported, and the panel opens again without it', async () => {
  const { store, actions } = start();
  const onLogout = jest.fn(() => {
    throw new Error('no');
  });
  const onModalHide = jest.fn();
  act(() => void store.dispatch(openLogout(onLogout, onModalHide)));
  fireEvent.press(screen.getByText('Log out'));
  await wait();
  expect(actions.filter(logError.match)).toHaveLength(1);
  expect(onModalHide).toHaveBeenCalledTimes(1);
  expect(store.getState().bottomPanel.componentName).toBeNull();

  act(() => void store.dispatch(showBottomPanel({ componentName: 'LanguageSelectMenu' })));
  await wait();
  expect(screen.getByText('Languages')).toBeTruthy();
  expect(onLogout).toHaveBeenCalledTimes(1);
});

test('an action may open the next menu', async () => {
  const { store } = start();
  const next = () => store.dispatch(showBottomPanel({ componentName: 'LanguageSelectMenu' }));
  act(() => void store.dispatch(openLogout(next)));
  await wait();
  fireEvent.press(screen.getByText('Log out'));
  await wait();
  await wait();
  expect(screen.getByText('Languages')).toBeTruthy();
});
