import { afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { applyTranslations } from '@/core/texts/i18n';
import { finishWork } from '@/core/unsaved_work/unsavedWork';
import { EditNameInput } from './EditNameInput';

beforeAll(() => applyTranslations({}));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const field = () => screen.getByTestId('name-input');
const acceptButton = () => screen.queryByTestId('name-input-accept');
const type = (text: string) => {
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), text);
};
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function show(value = 'Fire drill') {
  const calls: string[] = [];
  const input = (name: string) => (
    <EditNameInput
      value={name}
      onChangeText={text => calls.push(`change ${text}`)}
      onAccept={text => calls.push(`accept ${text}`)}
    />
  );
  const view = render(input(value));
  return { calls, rename: (name: string) => view.rerender(input(name)) };
}

test('a name that was typed and never accepted is dropped half a second after the field is left', () => {
  const { calls } = show();
  type('Evacuation');
  fireEvent(field(), 'blur', { nativeEvent: {} });
  wait(499);
  expect(field().props.value).toBe('Evacuation');
  wait(1);
  expect(field().props.value).toBe('Fire drill');
  expect(acceptButton()).toBeNull();
  expect(calls).toEqual([]);
});

test('a tap that took the focus from the field still accepts, once', () => {
  const { calls } = show();
  type('Evacuation');
  fireEvent(field(), 'blur', { nativeEvent: {} });
  wait(300);
  fireEvent.press(acceptButton()!);
  wait(1000);
  expect(calls).toEqual(['change Evacuation', 'accept Evacuation']);
  expect(field().props.value).toBe('Evacuation');
});

test('who goes on to another control means the name', () => {
  const { calls } = show();
  type('Evacuation');
  fireEvent(field(), 'blur', { nativeEvent: { relatedTarget: { closest: () => null } } });
  expect(calls).toEqual(['change Evacuation', 'accept Evacuation']);
});

test('two characters are no name', () => {
  const { calls } = show();
  type('Hi ');
  fireEvent(field(), 'submitEditing');
  fireEvent.press(acceptButton()!);
  expect(calls).toEqual([]);
  fireEvent.changeText(field(), 'Hi!');
  fireEvent(field(), 'submitEditing');
  expect(calls).toEqual(['change Hi!', 'accept Hi!']);
});

test('a new name from outside waits for the end of the typing', () => {
  const { rename } = show();
  type('Evacuation');
  rename('Renamed by Ben');
  expect(field().props.value).toBe('Evacuation');
  fireEvent(field(), 'blur', { nativeEvent: {} });
  wait(500);
  expect(field().props.value).toBe('Renamed by Ben');
  rename('Renamed again');
  expect(field().props.value).toBe('Renamed again');
});

test('whoever leaves the screen with a new name means it', () => {
  const { calls } = show();
  act(finishWork);
  type('Evacuation');
  fireEvent(field(), 'blur', { nativeEvent: {} });
  act(finishWork);
  expect(calls).toEqual(['change Evacuation', 'accept Evacuation']);
});
