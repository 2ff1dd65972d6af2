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
import { copySelected, duplicateSelected, paste } from '../edits/copying';
import { cutSide, splitAtPlayhead } from '../edits/cutting';
import { useEditorStore, type EditorStore } from '../edits/editorStore';
import { groupSelection, ungroupSelection } from '../edits/groups';
import { stepBack, stepForward } from '../edits/history';
import { FRAMES_PER_SECOND, getPlayhead, seek, togglePlaying } from '../edits/playback';
import { removeSelection } from '../edits/removeItems';
import { select, selectAll } from '../edits/selection';
import { moveInTime, moveToLayer } from '../timeline/moveByKeys';
import { fitTimeline } from '../timeline/timelineScale';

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
  if (selectedTimelineItemIdSelector(store.getState())) select(store);
};

/** By the place of the key, so that every keyboard and language has them; "+" joins what is held. */
const commands: Record<string, Command> = {
  Space: togglePlaying,
  KeyK: togglePlaying,
  ArrowLeft: step(-1 / FRAMES_PER_SECOND),
  ArrowRight: step(1 / FRAMES_PER_SECOND),
  'Shift+ArrowLeft': step(-5),
  'Shift+ArrowRight': step(5),
  KeyJ: step(-1),
  KeyL: step(1),
  Home: store => seek(store, 0),
  End: toEnd,
  KeyS: splitAtPlayhead,
  KeyB: store => void store.dispatch(setIsSplitMode(!isSplitModeSeletor(store.getState()))),
  KeyQ: store => cutSide(store, 'before'),
  KeyW: store => cutSide(store, 'after'),
  Delete: removeSelection,
  Backspace: removeSelection,
  'Ctrl+KeyC': copySelected,
  'Ctrl+KeyX': store => {
    copySelected(store);
    removeSelection(store);
  },
  'Ctrl+KeyV': paste,
  'Ctrl+KeyD': duplicateSelected,
  'Ctrl+KeyA': selectAll,
  'Ctrl+KeyG': groupSelection,
  'Ctrl+Shift+KeyG': ungroupSelection,
  'Ctrl+KeyZ': stepBack,
  'Ctrl+Shift+KeyZ': stepForward,
  'Ctrl+KeyY': stepForward,
  KeyN: toggleSnap,
  'Shift+KeyZ': fitTimeline,
  Escape: letGo,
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

/** What has the focus uses some keys itself: buttons are pressed, clips lead on to the next one. */
const isOwnKey = (name: string, target: EventTarget | null) =>
  isFocusedButton(target) &&
  (name === 'Space' ||
    name === 'Enter' ||
    (name.startsWith('Arrow') && (target as Element).matches('.tl-clip')));

/** The keys of the editor, for as long as it is in front; none while something is written. */
export function useEditorKeys(onShowKeys: () => void) {
  const store = useEditorStore();
  const isFocused = useIsFocused();
  const press = useEffectEvent((event: KeyboardEvent) => {
    const { code, key, ctrlKey, metaKey, shiftKey, altKey, target } = event;
    if (event.defaultPrevented || event.isComposing || isField(target)) return;
    if (key === '?') {
      onShowKeys();
      return;
    }
    const held = [(ctrlKey || metaKey) && 'Ctrl', altKey && 'Alt', shiftKey && 'Shift'];
    const name = [...held.filter(Boolean), code].join('+');
    if (isOwnKey(name, target)) return;
    if (!Object.hasOwn(commands, name)) return;
    event.preventDefault();
    event.stopPropagation();
    commands[name](store);
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    // What is open over the editor takes Escape first. All other keys come here before a button that
    // the mouse has pressed: the space bar is to play, not to press that again.
    const first = (event: KeyboardEvent) => event.key !== 'Escape' && press(event);
    const last = (event: KeyboardEvent) => event.key === 'Escape' && press(event);
    window.addEventListener('keydown', first, { capture: true });
    window.addEventListener('keydown', last);
    return () => {
      window.removeEventListener('keydown', first, { capture: true });
      window.removeEventListener('keydown', last);
    };
  }, [isFocused]);
}

const isField = (target: EventTarget | null) =>
  target instanceof Element &&
  target.closest('input, textarea, select, [contenteditable], [role=dialog]') !== null;

/** By the keyboard, that is; the mouse leaves no mark. */
const isFocusedButton = (target: EventTarget | null) =>
  target instanceof Element && target !== document.body && target.matches(':focus-visible');
