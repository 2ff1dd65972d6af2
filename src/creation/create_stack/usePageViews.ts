import {
  useRoute,
  type NavigationState,
  type PartialState,
  type Route,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import { Routes } from '@/app/core/routes/Routes';
import { useCurrentRoute } from '@/ui/headers/useCurrentRoute';

type Entry = Route<string> & { state?: NavigationState | PartialState<NavigationState> };
interface Opened {
  screen?: string;
  from?: string;
}

/** Reports each screen that the creation shows. The last one reports itself. */
export function usePageViews(firstScreen: string) {
  const dispatch = useDispatch();
  const own = useRoute();
  const { routes } = useCurrentRoute();
  const inFront = routes.at(-1) as Entry;
  const { from } = (own.params ?? {}) as Opened;

  // A vesk filled in beforehand has one stack for each of its steps: the uppermost speaks for all.
  const stacks = routes.filter(({ name }) => name === own.name);
  const isSpeaking = stacks.at(-1)?.key === own.key;
  const { screen = firstScreen } = (inFront.params ?? {}) as Opened;
  const page_title = inFront.state?.routes.at(-1)?.name ?? screen;

  useEffect(() => {
    if (!isSpeaking || page_title === Routes.CreateVeskStack.FinalScreen) return;
    dispatch(trackEvent({ event: 'pageview', props: { page_title, from } }));
  }, [dispatch, isSpeaking, page_title, from]);
}
