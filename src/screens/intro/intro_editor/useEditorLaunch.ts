import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import type {
  MediaControls,
  VideoEditorLaunch,
} from '@/shared/media/media_controller/mediaControls';
import { useIsMounted } from '@/ui/lifecycle/useIsMounted';
import type { TellYourStoryProps } from '../intro_step/tellYourStoryProps';
import { useScreenAtRest } from './useScreenAtRest';

/** Opens the phone's video editor, once the screen has come to rest, and hands on its video. */
export function useEditorLaunch(
  {
    navigation,
    onVideoEditorResult,
    setIntroUpdated,
    videoEditorExportType: exportType,
  }: TellYourStoryProps,
  { launchVideoEditor }: MediaControls,
) {
  const dispatch = useDispatch();
  const isMounted = useIsMounted();
  const isLaunched = useRef(false);
  const screenAtRest = useScreenAtRest(navigation);
  const [isCovered, setIsCovered] = useState(false);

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
