import type { NavigationState, PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { navigationRef } from '@/core/navigation/navigate';
import {
  countBackListeners,
  onBackListenersChange,
  pressBack,
} from '@/platform/back_press/onBackPress.web';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** How many screens lie under the one in front. */
function countScreensBehind(state: State): number {
  if (!state) return 0;
  const index = state.index ?? state.routes.length - 1;
  const behind = state.type === 'stack' ? index : 0;
  return behind + countScreensBehind(state.routes[index]?.state);
}

/** Nothing while no navigator is on screen. */
const getState = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);

interface Entry {
  depth?: number;
}

const entryDepth = () => (history.state as Entry | null)?.depth ?? 0;

interface PageHistory {
  currentEntry: { index: number };
  entries: () => { sameDocument: boolean }[];
}

/** A browser whose history is full drops entries, the app's first one too. Older browsers don't tell. */
function isAppBehind() {
  const { navigation } = window as { navigation?: PageHistory };
  return !navigation || !!navigation.entries()[navigation.currentEntry.index - 1]?.sameDocument;
}

// The page's, not a component's: a step back that is under way goes on when the app is drawn anew, and
// must not be taken a second time. It would lead out of the app.
let shown = 0;
/** history.back() answers later, by the same event as the user's own Back. */
let isMoving = false;
let isFollowing = false;

function follow() {
  if (isMoving) return;
  const depth = countScreensBehind(getState()) + countBackListeners();
  while (shown < depth) {
    shown += 1;
    history.pushState({ depth: shown }, '');
  }
  if (shown <= depth) return;
  if (isAppBehind()) {
    isMoving = true;
    // One at a time: a longer way could lead out of the app.
    history.back();
  } else {
    shown = depth;
    history.replaceState({ depth }, '');
  }
}

function onPopState() {
  const depth = entryDepth();
  const isBack = !isMoving && depth < shown;
  isMoving = false;
  shown = depth;
  if (isBack && !pressBack() && getState() && navigationRef.canGoBack()) navigationRef.goBack();
  follow();
}

function startFollowing() {
  if (isFollowing) return;
  isFollowing = true;
  // After a reload the entries of the earlier screens are still there.
  shown = entryDepth();
  window.addEventListener('popstate', onPopState);
  onBackListenersChange(follow);
  navigationRef.addListener('state', follow);
}

/**
 * Gives the browser one history entry for every screen and dialog that a press of Back would leave.
 * The entries have no address of their own: nothing but the app opens its screens.
 */
export function useBrowserHistory(isSignedIn: boolean) {
  // Signing out takes the navigators away without a word of theirs.
  useEffect(() => {
    startFollowing();
    follow();
  }, [isSignedIn]);
}
