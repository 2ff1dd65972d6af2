import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { askBeforeLeaving } from '@/platform/page/askBeforeLeaving';
import {
  finishWork,
  getUnsavedParts,
  holdUnsavedWork,
  leaveWork,
  type UnsavedPart,
} from './unsavedWork';

/** For work that is in the state of a screen. */
export function useUnsavedPart(part: UnsavedPart, isUnsaved: boolean) {
  useEffect(
    () => (isUnsaved ? holdUnsavedWork({ getParts: () => [part], isOfScreen: true }) : undefined),
    [part, isUnsaved],
  );
}

/**
 * For a stack of screens on which something is made: however it is left, by a button, the side
 * column, the Back of a browser or phone, or a reload, nothing unsaved goes without a question.
 */
export function useUnsavedWork<State>(
  selector: (state: State) => UnsavedPart[],
  /** The screen on which all is done: what was skipped on the way there is no loss. */
  lastScreen?: string,
) {
  const store = useStore<State>();
  const navigation = useNavigation();
  const route = useRoute();
  const getParts = useEffectEvent(() =>
    lastScreen && getCurrentRoutes().includes(lastScreen) ? [] : selector(store.getState()),
  );
  useEffect(() => holdUnsavedWork({ getParts: () => getParts() }), []);
  useEffect(() => askBeforeLeaving(() => getUnsavedParts().length > 0), []);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        finishWork();
        // A link opens several such stacks, one over the other: with the lowest the work is left.
        const lowest = navigation.getState()?.routes.find(({ name }) => name === route.name);
        if (lowest?.key !== route.key || getUnsavedParts().length === 0) return;
        event.preventDefault();
        leaveWork(() => navigation.dispatch(event.data.action));
      }),
    [navigation, route],
  );
}

/**
 * For a step whose unsaved part ends with it, while the rest of its stack stays. `giveUp` forgets that
 * part, once the step is out of sight.
 */
export function useUnsavedStep(
  part: UnsavedPart,
  isLostOnLeaving = true,
  giveUp: () => void = () => undefined,
) {
  const navigation = useNavigation();
  const isGivenUp = useRef(false);
  const forget = useEffectEvent(giveUp);
  useEffect(() => {
    if (!isLostOnLeaving) return undefined;
    return navigation.addListener('beforeRemove', event => {
      if (!getUnsavedParts().includes(part)) return;
      event.preventDefault();
      const leave = () => {
        isGivenUp.current = true;
        navigation.dispatch(event.data.action);
      };
      leaveWork(leave, { parts: [part] });
    });
  }, [navigation, part, isLostOnLeaving]);
  useEffect(() => () => void (isGivenUp.current && forget()), []);
}
