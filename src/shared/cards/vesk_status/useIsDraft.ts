import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { draftsSelector, loadValues, type DraftsState } from '@/data/content/drafts/draftsSlice';

type State = { drafts: DraftsState };

/** The vesk was begun on this device and not finished; false until the list has been read. */
export function useIsDraft(veskId: number | undefined) {
  const store = useStore<State>();
  useEffect(() => {
    if (!draftsSelector(store.getState()).drafts) store.dispatch(loadValues());
  }, [store]);
  return useSelector((state: State) =>
    Boolean(veskId && draftsSelector(state).draftsMap?.[veskId]),
  );
}
