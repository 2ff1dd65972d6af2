import { combineReducers, type Reducer } from '@reduxjs/toolkit';
import type { AppStore } from '@/root/store/createAppStore';
import { startReducers, type RootState } from '@/root/store/rootReducer';
import { timelineEditor } from './timelineEditor';

/** State that neither the sign-in page nor the home needs, so that its code needn't come with them. */
export const addMainReducers = (store: AppStore, { reducers } = timelineEditor) =>
  store.replaceReducer(
    combineReducers({ ...startReducers, ...reducers }) as unknown as Reducer<RootState>,
  );
