import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { refreshCards } from '@/data/content/feed/feedSlice';
import { onForeground } from '@/platform/lifecycle/onForeground';

/** Who only has a quick look at something else causes no request, ms. */
const FRESH_FOR = 10_000;

/** Learners watch and answer while the creator is elsewhere: the cards tell it on the way back. */
export function useFreshFigures() {
  const dispatch = useDispatch();
  const last = useRef(0);
  useEffect(() => {
    // The list has just been asked for.
    last.current = Date.now();
  }, []);
  useFocusEffect(
    useCallback(() => {
      const refresh = () => {
        if (Date.now() - last.current < FRESH_FOR) return;
        last.current = Date.now();
        dispatch(refreshCards());
      };
      refresh();
      return onForeground(refresh);
    }, [dispatch]),
  );
}
