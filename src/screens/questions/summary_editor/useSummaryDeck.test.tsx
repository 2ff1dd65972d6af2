import { beforeEach, expect, test } from '@jest/globals';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/root/store/createAppStore';
import { setSummarySuggestionCards } from '@/data/content/open_vesk/createVeskActions';
import { summaryCardColors } from '@/data/content/summary/summaryCardColors';
import { setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import { useSummaryDeck } from './useSummaryDeck';

let { store } = createAppStore();
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const openEditor = (isEditMode = false) =>
  renderHook(() => useSummaryDeck(isEditMode), { wrapper });
const texts = () => store.getState().veskSummary.cards.map(({ text }) => text);
const propose = (...cards: string[]) => store.dispatch(setSummarySuggestionCards(cards));

beforeEach(() => {
  ({ store } = createAppStore());
});

test('proposed cards go with the editor until one is touched, then they stay', () => {
  propose('Run', 'Call');
  const first = openEditor();
  expect(texts()).toEqual(['Run', 'Call']);
  expect(first.result.current.cards.map(({ color }) => color)).toEqual(
    summaryCardColors.slice(0, 2).map(({ cardColor }) => cardColor),
  );
  first.unmount();
  expect(texts()).toEqual(['']);

  propose('Sit');
  const second = openEditor();
  const { cards, changeCard } = second.result.current;
  act(() => void changeCard({ ...cards[0], text: 'Sit down' }));
  second.unmount();
  propose('Something else');
  openEditor();
  expect(texts()).toEqual(['Sit down']);
});

test('a saved vesk takes no proposals, and there is always a card to write on', () => {
  propose('Run');
  openEditor(true);
  expect(texts()).toEqual(['']);
  act(() => void store.dispatch(setSummaryCards([])));
  expect(texts()).toEqual(['']);
});

test('a new card stands after the one in front, in another colour', () => {
  const { result } = openEditor();
  act(() => void result.current.addCardAfter(0));
  act(() => void result.current.changeCard({ ...result.current.cards[1], text: 'Last' }));
  act(() => void result.current.addCardAfter(0));
  expect(texts()).toEqual(['', '', 'Last']);
  const [first, second] = result.current.cards;
  expect(second.color).not.toBe(first.color);
  act(() => void result.current.deleteCard(second.id));
  expect(texts()).toEqual(['', 'Last']);
});
