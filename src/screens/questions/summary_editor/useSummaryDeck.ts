import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { summarySuggestionCardsSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { type SummaryCard } from '@/data/content/records/veskRecords';
import {
  generateSummaryCard,
  proposeSummaryCards,
} from '@/data/content/summary/generateSummaryCard';
import { veskSummaryCardsSelector } from '@/data/content/summary/veskSummarySelectors';
import { clearState, setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import type { RootState } from '@/root/store/rootReducer';

/** The AI's texts as cards, as long as the creator has written none. */
function proposeDeck(state: RootState): SummaryCard[] | undefined {
  const [first, ...others] = veskSummaryCardsSelector(state);
  const isWritten = others.length > 0 || first === undefined || first.text !== '';
  if (isWritten) return undefined;
  const texts = summarySuggestionCardsSelector(state);
  return texts ? proposeSummaryCards(texts) : undefined;
}

/**
 * The cards being written. Each change goes to the store at once, so that nothing typed is lost
 * whichever way the editor is left; the server gets them with the save.
 */
export function useSummaryDeck(isEditMode: boolean) {
  const store = useStore<RootState>();
  const cards = useSelector(veskSummaryCardsSelector);

  const [proposed] = useState(() => (isEditMode ? undefined : proposeDeck(store.getState())));
  useLayoutEffect(() => {
    if (!proposed) return undefined;
    store.dispatch(setSummaryCards(proposed));
    // Nobody's as long as nobody touches it: the next intro brings another one.
    return () => {
      if (veskSummaryCardsSelector(store.getState()) === proposed) store.dispatch(clearState());
    };
  }, [store, proposed]);

  // A summary that was saved without any text comes back without cards.
  useEffect(() => {
    if (cards.length === 0) store.dispatch(setSummaryCards([generateSummaryCard(true)]));
  }, [store, cards.length]);

  const actions = useMemo(() => {
    const change = (next: (deck: SummaryCard[]) => SummaryCard[]) =>
      store.dispatch(setSummaryCards(next(veskSummaryCardsSelector(store.getState()))));
    return {
      changeCard: (changed: SummaryCard) =>
        change(deck => deck.map(card => (card.id === changed.id ? changed : card))),
      addCardAfter: (index: number) =>
        change(deck => [
          ...deck.slice(0, index + 1),
          generateSummaryCard(false, deck[index]?.color),
          ...deck.slice(index + 1),
        ]),
      deleteCard: (id?: number) => change(deck => deck.filter(card => card.id !== id)),
    };
  }, [store]);

  return { cards, isProposed: proposed !== undefined, ...actions };
}
