import { useIsFocused } from '@react-navigation/native';
import { expect, jest, test } from '@jest/globals';
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import {
  createPlaylistReducer,
  resetCreatePlaylistState,
  setPlaylistSubject,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { useResetOnLeaving } from './useResetOnLeaving';

jest.mock('@react-navigation/native');

function Screen() {
  useResetOnLeaving();
  return null;
}

test.each([
  ['what the screen showed goes with it', false, ''],
  ['what was begun while it was on its way out stays', true, 'Begun since'],
])('%s', (_, isAnotherBegun, left) => {
  const store = configureStore({ reducer: { createPlaylist: createPlaylistReducer } });
  jest.mocked(useIsFocused).mockReturnValue(true);
  store.dispatch(setPlaylistSubject('Not saved'));
  const app = () => (
    <Provider store={store}>
      <Screen />
    </Provider>
  );
  const view = render(app());
  jest.mocked(useIsFocused).mockReturnValue(false);
  view.rerender(app());
  if (isAnotherBegun) {
    act(() => {
      store.dispatch(resetCreatePlaylistState());
      store.dispatch(setPlaylistSubject('Begun since'));
    });
  }
  view.unmount();
  expect(store.getState().createPlaylist.subject).toBe(left);
});
