import { afterEach, beforeAll, expect, jest, test } from '@jest/globals';
import { applyTranslations } from '@/core/texts/i18n';
import { showAlert } from '@/platform/alert/showAlert';
import { getUnsavedParts, holdUnsavedWork, leaveWork, type UnsavedPart } from './unsavedWork';

jest.mock('@/platform/alert/showAlert');
const asked = jest.mocked(showAlert);

let unsaved: UnsavedPart[] = [];
let letGo: (() => void)[] = [];
const hold = (...holder: Parameters<typeof holdUnsavedWork>) =>
  letGo.push(holdUnsavedWork(...holder));

beforeAll(() =>
  applyTranslations({
    en: {
      translation: {
        unsavedWork: { message: '{{names}}', parts: { question: 'question', story: 'story' } },
      },
    },
  }),
);
afterEach(() => {
  letGo.forEach(release => release());
  letGo = [];
  asked.mockClear();
});

test('asks only when something is unsaved, and leaves only who agrees', () => {
  const leave = jest.fn();
  hold({ getParts: () => unsaved });
  leaveWork(leave);
  expect(leave).toHaveBeenCalledTimes(1);

  unsaved = ['question'];
  leaveWork(leave);
  expect(asked.mock.lastCall?.[0].message).toBe('question');
  const [stay, goOn] = asked.mock.lastCall![0].buttons;
  stay.onPress?.();
  expect(leave).toHaveBeenCalledTimes(1);
  goOn.onPress?.();
  expect(leave).toHaveBeenCalledTimes(2);
  // The state of the app is as it was.
  expect(getUnsavedParts()).toEqual(['question']);
});

test('what was given up does not ask again, however long the way out takes', () => {
  unsaved = [];
  hold({ getParts: () => unsaved });
  hold({ getParts: () => ['story'], isOfScreen: true });
  const screenGoes = jest.fn(getUnsavedParts);
  leaveWork(() => void screenGoes());
  asked.mock.lastCall![0].buttons[1].onPress?.();
  expect(screenGoes).toHaveReturnedWith([]);
  expect(getUnsavedParts()).toEqual([]);
});

test('a video on its way is in nobody’s way but that of a sign-out', () => {
  hold({ getParts: () => ['story'], isOfSession: true });
  const leave = jest.fn();
  leaveWork(leave);
  expect(leave).toHaveBeenCalledTimes(1);
  leaveWork(leave, { isSignOut: true });
  expect(leave).toHaveBeenCalledTimes(1);
  expect(asked.mock.lastCall?.[0].message).toBe('story');
});
