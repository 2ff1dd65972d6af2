import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { logout } from '@/accounts/auth/authSlice';
import type { SummaryCard } from '@/content/records/veskRecords';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/content/vesks/veskActions';
import { filterIfCardIsEmpty, generateSummaryCard } from './generateSummaryCard';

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
/** `sent` are the cards that were saved, `saved` the server's answer. */
export const summarySaved = createAction<{ sent: SummaryCard[]; saved: SummaryCard[] }>(
  'SUMMARY_SAVED',
);
export const clearState = createAction('CLEAR_STATE');

export const veskSummaryReducer = createReducer(initialSummary, builder => {
  builder
    .addCase(setSummaryCards, (state, { payload }) => {
      state.cards = payload;
    })
    .addCase(filterEmptyCards, state => {
      state.cards = state.cards.filter(filterIfCardIsEmpty);
    })
    .addCase(setCreatedSummary, (state, { payload }) => {
      state.isCreated = payload;
    })
    .addCase(summarySaved, (state, { payload: { sent, saved } }) => {
      // Cards changed since only take over the ids, so that the next save adds no second ones.
      const storedIds = new Map(sent.map(({ id }, index) => [id, saved[index]?.id]));
      const isUnchanged = original(state)?.cards === sent;
      state.cards = isUnchanged
        ? saved
        : state.cards.map(card => ({ ...card, id: storedIds.get(card.id) ?? card.id }));
      state.isCreated = true;
    })
    .addCase(setVeskToEdit, (state, { payload: { summaryCardsState: cards } }) => {
      state.cards = cards?.length ? cards.map(card => ({ ...card })) : initialCards();
    })
    .addCase(clearState, initialSummary)
    .addCase(cleanEditAndCreateVeskState, initialSummary)
    .addCase(logout, initialSummary);
});
