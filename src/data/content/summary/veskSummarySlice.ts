import { createAction, createReducer } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import isEqual from 'fast-deep-equal';
import { logout } from '@/data/accounts/auth/authSlice';
import type { SummaryCard } from '@/data/content/records/veskRecords';
import { editVeskSummary } from '@/data/content/open_vesk/createVeskActions';
import { takeOverIds } from '@/data/content/question/frontendIds';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { filterIfCardIsEmpty, generateSummaryCard, writtenCards } from './generateSummaryCard';

export interface VeskSummaryState {
  cards: SummaryCard[];
  /** The summary is saved on the server. */
  isCreated: boolean;
}

/** One card for the whole run, so that an untouched summary can be told by comparing. */
export const summaryInitState: VeskSummaryState = {
  cards: [generateSummaryCard(true)],
  isCreated: false,
};

const initialCards = () => summaryInitState.cards.map(card => ({ ...card }));
const initialSummary = (): VeskSummaryState => ({ cards: initialCards(), isCreated: false });

export const setSummaryCards = createAction<SummaryCard[]>('SET_SUMMARY_CARDS');
export const filterEmptyCards = createAction('FILTER_EMPTY_SUMMARY_CARDS');
export const setCreatedSummary = createAction<boolean>('SET_CREATED_SUMMARY');
/** Cards as they were sent, and as the server then answered. */
export interface SavedCards {
  sent: SummaryCard[];
  stored: SummaryCard[];
}
/** `shown` are the cards at the tap, `loaded` those that the vesk had on screen until then. */
export const summarySaved = createAction<
  SavedCards & { shown: SummaryCard[]; loaded?: SummaryCard[] }
>('SUMMARY_SAVED');
export const clearState = createAction('CLEAR_STATE');

const setField = fieldSetter<VeskSummaryState>();

export const veskSummaryReducer = createReducer(initialSummary, builder => {
  builder
    .addCase(setSummaryCards, setField('cards'))
    .addCase(filterEmptyCards, state => {
      state.cards = state.cards.filter(filterIfCardIsEmpty);
    })
    .addCase(editVeskSummary, (state, { payload }) => {
      // Another try brings its own cards.
      if (!payload.begun) state.cards = writtenCards(state.cards);
    })
    .addCase(setCreatedSummary, setField('isCreated'))
    .addCase(summarySaved, (state, { payload: { sent, stored, shown, loaded } }) => {
      // The vesk may have been opened again, or the editor emptied, while the save was under way.
      const isUntouched = [shown, sent, loaded, initialCards()].some(cards =>
        isEqual(cards, state.cards),
      );
      state.cards = isUntouched ? stored : takeOverIds(state.cards, sent, stored);
      state.isCreated = true;
    })
    .addCase(setVeskToEdit, (state, { payload: { summaryCardsState: cards } }) => {
      state.cards = cards?.length ? cards.map(card => ({ ...card })) : initialCards();
    })
    .addCase(clearState, initialSummary)
    .addCase(cleanEditAndCreateVeskState, initialSummary)
    .addCase(logout, initialSummary);
});
