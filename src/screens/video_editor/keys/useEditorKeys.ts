import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import {
  isSplitModeSeletor,
  selectedTimelineItemIdSelector,
  timelineSnapSelector,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setIsSplitMode, setTimelineSnap } from '@/data/video_editor/videoEditorSlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { nudgeSelection } from '../canvas/nudgeSelection';
import { writeInText } from '../canvas/writeInText';
import { copySelected, duplicateSelected, paste } from '../edits/copying';
import { cutSide, splitAtPlayhead } from '../edits/cutting';
import { useEditorStore, type EditorStore } from '../edits/editorStore';
import { groupSelection, ungroupSelection } from '../edits/groups';
import { stepBack, stepForward } from '../edits/history';
import { FRAMES_PER_SECOND, getPlayhead, seek, togglePlaying } from '../edits/playback';
import { getSelection, select, selectAll } from '../edits/selection';
import { moveInTime, moveToLayer } from '../timeline/moveByKeys';
import { removeByKeys } from '../timeline/removeByKeys';
import { fitTimeline } from '../timeline/timelineScale';
import { commandName } from './commandName';
import { singleLetters } from './singleLetters';

type Command = (store: EditorStore) => void;

const step =
  (seconds: number): Command =>
  store =>
    seek(store, getPlayhead(store) + seconds);
const toEnd: Command = store => seek(store, videoDurationSeletor(store.getState()) ?? 0);
const toggleSnap: Command = store =>
  void store.dispatch(setTimelineSnap(timelineSnapSelector(store.getState()) === false));
const letGo: Command = store => {
  store.dispatch(setIsSplitMode(false));
  // The arrow keys step through the film again, not from clip to clip.
  document.querySelector<HTMLElement>('.tl-clip:focus')?.blur();
  if (selectedTimelineItemIdSelector(store.getState())) select(store);
};

/** By what `commandName` calls a press. */
const commands: Record<string, Command> = {
  Space: togglePlaying,
  K: togglePlaying,
  ArrowLeft: step(-1 / FRAMES_PER_SECOND),
  ArrowRight: step(1 / FRAMES_PER_SECOND),
  'Shift+ArrowLeft': step(-5),
  'Shift+ArrowRight': step(5),
  J: step(-1),
  L: step(1),
  Home: store => seek(store, 0),
  End: toEnd,
  S: splitAtPlayhead,
  B: store => void store.dispatch(setIsSplitMode(!isSplitModeSeletor(store.getState()))),
  Q: store => cutSide(store, 'before'),
  W: store => cutSide(store, 'after'),
  Delete: removeByKeys,
  Backspace: removeByKeys,
  'Ctrl+C': copySelected,
  'Ctrl+X': store => {
    copySelected(store);
    removeByKeys(store);
  },
  'Ctrl+V': paste,
  'Ctrl+D': duplicateSelected,
  'Ctrl+A': selectAll,
  'Ctrl+G': groupSelection,
  'Ctrl+Shift+G': ungroupSelection,
  'Ctrl+Z': stepBack,
  'Ctrl+Shift+Z': stepForward,
  'Ctrl+Y': stepForward,
  N: toggleSnap,
  'Shift+Z': fitTimeline,
  Escape: letGo,
  Enter: store => writeInText(store, getSelection(store).at(-1)),
  'Ctrl+ArrowLeft': store => moveInTime(store, -0.1),
  'Ctrl+ArrowRight': store => moveInTime(store, 0.1),
  'Ctrl+Shift+ArrowLeft': store => moveInTime(store, -1),
  'Ctrl+Shift+ArrowRight': store => moveInTime(store, 1),
  'Ctrl+ArrowUp': store => moveToLayer(store, 'up'),
  'Ctrl+ArrowDown': store => moveToLayer(store, 'down'),
  'Alt+ArrowLeft': store => nudgeSelection(store, -1, 0),
  'Alt+ArrowRight': store => nudgeSelection(store, 1, 0),
  'Alt+ArrowUp': store => nudgeSelection(store, 0, -1),
  'Alt+ArrowDown': store => nudgeSelection(store, 0, 1),
};

/**
 * What has the focus uses some keys itself: buttons are pressed, clips and sliders go on to the next step. A
 * heading does nothing with them: the app gives it the focus when that would be lost.
 */
function isOwnKey(name: string, target: EventTarget | null) {
  if (!(target instanceof HTMLElement) || target === document.body) return false;
  if (target.matches('.tl-clip')) return name === 'Enter' || name.startsWith('Arrow');
  if (target.matches('[type=range]')) return /^(Arrow|Home|End|Page)/.test(name);
  return (name === 'Space' || name === 'Enter') && target.tabIndex >= 0;
}

const isSingleLetter = (name: string) => /^(Shift\+)?.$/u.test(name);

/** The keys of the editor, for as long as it is in front; none while something is written. */
export function useEditorKeys(onShowKeys: () => void) {
  const store = useEditorStore();
  const isFocused = useIsFocused();
  const press = useEffectEvent((event: KeyboardEvent) => {
    const { target } = event;
    if (event.defaultPrevented || event.isComposing) return;
    if (isWrittenIn(target)) {
      if (event.key === 'Escape') leaveField(target);
      return;
    }
    const name = commandName(event);
    if (isOwnKey(name, target) || (isSingleLetter(name) && !singleLetters.get())) return;
    if (event.key === '?') {
      onShowKeys();
      return;
    }
    if (!Object.hasOwn(commands, name)) return;
    event.preventDefault();
    event.stopPropagation();
    commands[name](store);
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    // What is open over the editor takes Escape first. Fields let nobody else see it.
    const first = (event: KeyboardEvent) =>
      (event.key !== 'Escape' || isWrittenIn(event.target)) && press(event);
    const last = (event: KeyboardEvent) => event.key === 'Escape' && press(event);
    window.addEventListener('keydown', first, { capture: true });
    window.addEventListener('keydown', last);
    return () => {
      window.removeEventListener('keydown', first, { capture: true });
      window.removeEventListener('keydown', last);
    };
  }, [isFocused]);
}

/** The keys are the film's again. A dialog sees to its own fields. */
function leaveField(target: HTMLElement) {
  if (!target.closest('[role=dialog]')) target.blur();
}

const isWrittenIn = (target: EventTarget | null): target is HTMLElement =>
  target instanceof HTMLElement &&
  target.closest('input:not([type=range]), textarea, select, [contenteditable], [role=dialog]') !==
    null;
