import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { OrganizationRecord, UserRecord } from '@/data/accounts/userRecords';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { setCurrentFlow } from '@/core/activity/appActivitySlice';
import { Tabs } from '@/core/home_state/homeScreenSlice';
import { createAppStore } from '@/root/store/createAppStore';
import { setDrafts } from '@/data/content/drafts/draftsSlice';
import { ModalHost } from '@/ui/modal/ModalHost';
import { EDrawerModal, setDrawerModal } from '@/core/home_state/menuStateSlice';
import { DrawerContent } from './DrawerContent';

jest.mock('react-native-webview', () => ({ WebView: () => null }));
// Nothing here is mounted in a navigator.
jest.mock('@/shared/side_menu/sideMenu', () => ({
  closeSideMenu: jest.fn(),
  useIsColumnOpen: () => false,
}));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function open(organization: Partial<OrganizationRecord> = {}) {
  const { store } = createAppStore();
  const organizations = [{ id: 12, name: 'Quillfern', ...organization }] as OrganizationRecord[];
  const user = { id: 7, first_name: 'Ana', last_name: 'Oldenfell', organizations } as UserRecord;
  store.dispatch(initAuthSuccess({ user, isSignup: false }));
  render(
    <Provider store={store}>
      <ModalHost>
        <DrawerContent />
      </ModalHost>
    </Provider>,
  );
  return store;
}

const entry = (name: string) => screen.queryByRole('button', { name });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['a member', {}, [false, false]],
  ['a member who may see figures', { show_dashboard: true }, [true, false]],
  ['a creator', { is_creator: true, show_dashboard: true }, [true, true]],
  ['a creator of the product', { id: 1, is_creator: true }, [false, false]],
])('what %s finds in the menu', (_who, organization, expected) => {
  open(organization);
  const keys = ['drawerNavigator.dashboard', 'drawerNavigator.inviteCollaborators'];
  expect(keys.map(key => entry(key) !== null)).toEqual(expected);
});

test('who is making a draft is asked before the home takes its place', () => {
  const store = open();
  const tab = () => store.getState().homeScreen.activeTab;
  act(() => {
    store.dispatch(setDrafts([[57, 0, 0]]));
    store.dispatch(setCurrentFlow({ flow: EAppFlow.VESK_EDITION, veskId: 57 }));
  });
  press('homeScreen.explore');
  expect(tab()).toBe(Tabs.EXPLORE);

  act(() => void store.dispatch(setCurrentFlow({ flow: EAppFlow.VESK_CREATION, veskId: 57 })));
  press('homeScreen.myVesks');
  fireEvent.press(screen.getByText('common.cancel'));
  expect(tab()).toBe(Tabs.EXPLORE);
  act(() => void jest.runAllTimers());
  press('homeScreen.myVesks');
  fireEvent.press(screen.getByText('common.leave'));
  expect(tab()).toBe(Tabs.FEED);
});

test('a panel that has slid out closes no other, and comes back when asked for', () => {
  const store = open();
  const opened = () => store.getState().menuState.openedModal;
  const close = () => fireEvent.press(screen.getByRole('button', { name: 'buttons.close' }));
  const slide = () => act(() => void jest.advanceTimersByTime(1000));

  press('Ana Oldenfell');
  close();
  expect(opened()).toBe(EDrawerModal.Profile);
  act(() => void store.dispatch(setDrawerModal(EDrawerModal.Organization)));
  slide();
  expect(opened()).toBe(EDrawerModal.Organization);

  close();
  press('Ana Oldenfell');
  close();
  press('Ana Oldenfell');
  slide();
  expect(opened()).toBe(EDrawerModal.Profile);
  close();
  slide();
  expect(opened()).toBeNull();
});
