import { useNavigation } from '@react-navigation/native';
import { beforeEach, expect, jest, test } from '@jest/globals';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import {
  editVeskQuestion,
  saveIntroEnhancementsChanges,
  setIntroEnhancementsChanges,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { withCreator } from '@/test/withCreator';
import { saveEnded } from './keptSaves';
import { useSave } from './useSave';

jest.mock('@react-navigation/native');
jest.mock('@/ui/toasts/showToast');

const on = withCreator(createVeskSagaWatcher);
const { dispatch, state, saveEnds, writeQuestion } = on;

const refused = () => Object.values(state().keptSaves)[0];
const tryAgain = () => dispatch(refused().again);
const writeOn = () => dispatch(setQuestionContent('Better'));
const beginAnother = () => dispatch(cleanEditAndCreateVeskState());
const giveUp = () => dispatch(saveEnded(refused()));

const wrapper = ({ children }: PropsWithChildren) => <Provider store={on.app}>{children}</Provider>;
beforeEach(() => {
  jest.mocked(useNavigation).mockReturnValue({ isFocused: () => true });
});

test.each([
  ['has nothing to send', {}, 1],
  ['can’t begin, as the chosen sound is gone,', { mediaId: 7 }, 0],
])('a save that %s leads on or stays', (_, changes, times) => {
  dispatch(setIntroEnhancementsChanges(changes));
  const { result } = renderHook(useSave, { wrapper });
  const leadOn = jest.fn();
  act(() => result.current.save(saveIntroEnhancementsChanges(), leadOn));
  expect(leadOn).toHaveBeenCalledTimes(times);
  expect(result.current.isSaving).toBe(false);
});

test.each([
  ['leads on after another try', [tryAgain], 1],
  ['leaves who has written on there', [writeOn, tryAgain], 0],
  ['leaves who has begun another vesk there', [tryAgain, beginAnother], 0],
  ['leads nowhere when it is given up', [giveUp], 0],
])('a refused save %s', async (_, steps, times) => {
  const { result } = renderHook(useSave, { wrapper });
  const leadOn = jest.fn();
  writeQuestion();
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/*/question/', times: 1, status: 500 });
  act(() => result.current.save(editVeskQuestion({}), leadOn));
  expect(result.current.isSaving).toBe(true);
  await act(saveEnds);
  expect(result.current.isSaving).toBe(false);

  act(() => steps.forEach(step => void step()));
  expect(result.current.isSaving).toBe(false);
  await act(saveEnds);
  expect(leadOn).toHaveBeenCalledTimes(times);
});
