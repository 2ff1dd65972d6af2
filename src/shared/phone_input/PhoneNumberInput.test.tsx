import { beforeAll, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { setUserSelectedCountryCode } from '@/data/accounts/auth_form/authFormSlice';
import { setUserIPInfo } from '@/core/activity/appActivitySlice';
import { applyTranslations } from '@/core/texts/i18n';
import { createAppStore } from '@/root/store/createAppStore';
import { PhoneNumberInput } from './PhoneNumberInput';

// Loading parts of the app later is the bundler's matter.
const mockRules = { areLoaded: true };
jest.mock('./usePhoneTools', () => {
  const { phoneTools: tools } = jest.requireActual<typeof import('./phoneTools')>('./phoneTools');
  return { usePhoneTools: () => ({ tools: mockRules.areLoaded ? tools : undefined }) };
});
jest.useFakeTimers();
beforeAll(() => applyTranslations({}));

const onValidationChange = jest.fn();

function Owner() {
  const [phone, setPhone] = useState('');
  return (
    <PhoneNumberInput
      isEditMode
      label="Phone"
      phoneNumber={phone}
      onPhoneNumberChange={setPhone}
      onValidationChange={onValidationChange}
    />
  );
}

const field = () => screen.getByLabelText('Phone');
const enter = (text: string) => fireEvent(field(), 'change', { nativeEvent: { text } });
const moveCaret = (at: number) =>
  fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: at, end: at } } });

test('starts from the dial code of where the user is or of the country chosen last', () => {
  const { store } = createAppStore();
  render(
    <Provider store={store}>
      <Owner />
    </Provider>,
  );
  expect(field().props.value).toBe('+1');
  const country = { alpha2: 'IL', calling_codes: ['+972'] };
  act(() => void store.dispatch(setUserIPInfo({ location: { country } })));
  expect(field().props.value).toBe('+972');
  expect(onValidationChange).toHaveBeenLastCalledWith(false);

  enter('+972541234567');
  expect(field().props.value).toBe('+972 54 123 4567');
  expect(onValidationChange).toHaveBeenLastCalledWith(true);
  // Phones tell where the caret was, not where it is.
  moveCaret(7);
  enter('+972 549 123 4567');
  expect(field().props.selection).toEqual({ start: 8, end: 8 });

  act(() => void store.dispatch(setUserSelectedCountryCode('44')));
  enter('972 54 912 34567');
  expect(field().props.value).toBe('+44');
});

test('a number that is filled in before the rules have come is completed by them', () => {
  const { store } = createAppStore();
  const country = { alpha2: 'US', calling_codes: ['+1'] };
  store.dispatch(setUserIPInfo({ location: { country } }));
  mockRules.areLoaded = false;
  const page = (
    <Provider store={store}>
      <Owner />
    </Provider>
  );
  const { rerender } = render(page);
  enter('(202) 555-0143');
  expect(field().props.value).toBe('(202) 555-0143');
  mockRules.areLoaded = true;
  rerender(
    <Provider store={store}>
      <Owner />
    </Provider>,
  );
  expect(field().props.value).toBe('+1 202 555 0143');
});
