import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { draftsSelector, loadValues } from '@/data/content/drafts/draftsSlice';
import type { RootState } from '@/root/store/rootReducer';

/** The vesk was begun on this device and not finished; false until the list has been read. */
export function useIsDraft(veskId: number | undefined) {
  const store = useStore<RootState>();
  useEffect(() => {
    if (!draftsSelector(store.getState()).drafts) store.dispatch(loadValues());
  }, [store]);
  return useSelector((state: RootState) =>
    Boolean(veskId && draftsSelector(state).draftsMap?.[veskId]),
  );
}
