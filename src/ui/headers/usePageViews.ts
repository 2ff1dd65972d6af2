import {
  type NavigationState,
  type PartialState,
  type Route,
  useNavigationState,
  useRoute,
} from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';

type Entry = Route<string> & { state?: NavigationState | PartialState<NavigationState> };

interface Opened {
  screen?: string;
  from?: string;
}

interface PageViews {
  /** Shown when the stack is opened without naming a screen. */
  firstScreen: string;
  /** A screen that reports itself. */
  except?: string;
  /** Another organization, or another name of it, is another view of the same screen. */
  audience?: string;
}

/** Reports each screen that a stack shows. */
export function usePageViews({ firstScreen, except, audience }: PageViews) {
  const dispatch = useDispatch();
  const own = useRoute();
  const routes = useNavigationState(state => state.routes);
  const inFront = routes.at(-1) as Entry;
  const { from } = (own.params ?? {}) as Opened;

  // A vesk filled in beforehand has one stack for each of its steps: the uppermost speaks for all.
  const stacks = routes.filter(({ name }) => name === own.name);
  const isSpeaking = stacks.at(-1)?.key === own.key;
  const { screen = firstScreen } = (inFront.params ?? {}) as Opened;
  const page_title = inFront.state?.routes.at(-1)?.name ?? screen;

  useEffect(() => {
    if (!isSpeaking || page_title === except) return;
    dispatch(trackEvent({ event: 'pageview', props: { page_title, from } }));
  }, [dispatch, isSpeaking, page_title, from, except, audience]);
}
