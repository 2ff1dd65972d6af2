import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import { EPanel } from '@/core/home_state/homeScreenSlice';
import { createAppStore } from '@/root/store/createAppStore';
import { Home } from './Home';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const organization = { id: 12, name: 'Quillfern', is_creator: true } as OrganizationRecord;
const user = { id: 7, organizations: [organization] } as UserRecord;

test('on phones the back key closes the open panel', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const { store } = createAppStore();
  store.dispatch(initAuthSuccess({ user, isSignup: false }));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Home />
      </NavigationContainer>
    </Provider>,
  );
  const panel = () => store.getState().homeScreen.activePanel;
  fireEvent.press(screen.getByRole('button', { name: 'homeScreen.create' }));
  expect(panel()).toBe(EPanel.NEW_OBJECT);
  const pressBack = listen.mock.lastCall![1] as () => boolean;
  act(() => expect(pressBack()).toBe(true));
  expect(panel()).toBeNull();
  fireEvent.press(screen.getByText('Quillfern'));
  expect(panel()).toBe(EPanel.ORGANIZATIONS);
});
