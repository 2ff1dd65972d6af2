import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { EExportType } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import type { TellYourStoryProps } from '@/screens/intro/intro_step/tellYourStoryProps';
import type {
  MediaControls,
  VideoEditorLaunch,
} from '@/shared/media/media_controller/mediaControls';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';

/** ms. A screen that came without a transition reports no end of one. */
const LONGEST_WAIT = 1000;

type End = 'transition' | 'timer';

function createEntrance() {
  let end!: (cause: End) => void;
  const over = new Promise<End>(resolve => {
    end = resolve;
  });
  return { end, over };
}

/** Answers what waits until the screen has slid in, and tells what ended the waiting. */
function useScreenAtRest(navigation: VeskScreenNavigation) {
  const [{ end, over }] = useState(createEntrance);
  useEffect(() => {
    const timer = setTimeout(() => end('timer'), LONGEST_WAIT);
    // The first screen of a stack comes with its stack.
    const stops = [navigation, navigation.getParent<VeskScreenNavigation>()].map(moving =>
      moving?.addListener('transitionEnd', () => end('transition')),
    );
    return () => {
      clearTimeout(timer);
      stops.forEach(stop => stop?.());
    };
  }, [end, navigation]);
  return over;
}

/** Opens the phone's video editor, once the screen has come to rest, and hands on its video. */
export function useEditorLaunch(
  { navigation, onVideoEditorResult, setIntroUpdated, isQuiz, isEditMode }: TellYourStoryProps,
  { launchVideoEditor }: MediaControls,
) {
  const dispatch = useDispatch();
  const isMounted = useIsMounted();
  const isLaunched = useRef(false);
  const screenAtRest = useScreenAtRest(navigation);
  const [isCovered, setIsCovered] = useState(false);
  const vesksExport = isEditMode ? EExportType.VIDEO_SYNCHRONOUS : EExportType.ASYNCHRONOUS;
  const exportType = isQuiz ? undefined : vesksExport;

  const note = (step: string, data?: object) =>
    dispatch(log({ event: `launchVideoEditorAfterInteractions${step}`, data }));

  const launch = async (options: VideoEditorLaunch) => {
    note('');
    if ((await screenAtRest) === 'timer') note(': from setTimeout');
    if (!isMounted.current || isLaunched.current) {
      note(': returning', { isMounted: isMounted.current, isLaunched: isLaunched.current });
      return;
    }
    note(': launching');
    isLaunched.current = true;
    setIsCovered(true);
    const result = await launchVideoEditor({ ...options, exportType });
    isLaunched.current = false;
    setIsCovered(false);
    note(': result', { result, onVideoEditorResult: onVideoEditorResult !== undefined });
    if (!result || !onVideoEditorResult) return;
    // The video goes its own way: what was picked here before no longer waits to be saved.
    setIntroUpdated(false);
    onVideoEditorResult(result);
  };

  return { launch, isCovered, setIsCovered };
}
