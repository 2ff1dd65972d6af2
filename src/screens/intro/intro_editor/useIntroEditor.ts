import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isVideoEditorOpenSelector } from '@/core/activity/appActivitySelectors';
import { log, logError } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { EFileType } from '@/data/content/records/veskRecords';
import { selectedVeskVideoSelector } from '@/data/content/vesks/veskSelectors';
import type { VideoEditorLaunch } from '@/shared/media/media_controller/mediaControls';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { EVideoEditorEntryPoint } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import { isWeb } from '@/platform/os';
import { getIsChromeDesktop } from '@/platform/page/isChromeDesktop';
import { loadVideo, startNewVideo } from '@/data/video_editor/videoEditorActions';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { getLocalUrlPath } from '@/data/uploads/media_files/getLocalUrlPath';
import { tellFailure } from '@/ui/toasts/tellFailure';
import type { IntroStep } from '../intro_step/introStep';
import { useEditorLaunch } from './useEditorLaunch';

const { CAMERA, GALLERY, DRAFTS, EDITOR } = EVideoEditorEntryPoint;
const { VeskVideoEditor, ExistingVideos } = Routes.CreateVeskStack;

/** ms between the end of a dialog and the editor that was asked for in it. */
const AFTER_DIALOG = 100;

interface Importers {
  onYoutubePress: () => void;
  onGoogleSlidesPress: () => void;
}

/** Every way into a video editor: on phones the system's, in the web app the timeline editor. */
export function useIntroEditor(
  step: IntroStep,
  { onYoutubePress, onGoogleSlidesPress }: Importers,
) {
  const { props, pick, dialogs, pausePlayer, openReplaceDialog } = step;
  const { navigation, isPrefilled, onWebVideoEditorContinue } = props;
  const { launchVideoEditorWithDrafts, timelineVideoId } = props;
  const dispatch = useDispatch();
  const isEditorOpen = useSelector(isVideoEditorOpenSelector);
  const timelineVideo = useSelector(selectedVeskVideoSelector);
  const { launch, isCovered, setIsCovered } = useEditorLaunch(props, pick.controls);
  const saved = useSavedVideoDownload(localVideoUri => {
    void launch({ entryPoint: EDITOR, localVideoUri });
  });

  /** A dialog on screen would lie over the editor: it goes first. */
  const launchAfterDialog = (options: VideoEditorLaunch) =>
    dialogs.closeBefore(() => setTimeout(() => void launch(options), AFTER_DIALOG));
  const launchFromCard = (options: VideoEditorLaunch) => {
    if (dialogs.isOpen('replace')) launchAfterDialog(options);
    else void launch(options);
  };

  const onContinue = () => onWebVideoEditorContinue?.();
  const openTimelineEditor = (videoId?: string) => {
    dialogs.closeAll();
    if (!getIsChromeDesktop()) {
      dialogs.show('chromeOnly');
      return;
    }
    dispatch(videoId ? loadVideo({ videoId }) : startNewVideo({}));
    navigation.navigate(VeskVideoEditor, { onContinue, videoId });
  };
  const create = () => {
    if (isWeb) openTimelineEditor();
    else launchFromCard({ entryPoint: CAMERA });
  };
  const openGallery = () => launchFromCard({ entryPoint: GALLERY });

  const openDrafts = async () => {
    if (isWeb) {
      dialogs.closeAll();
      navigation.navigate(ExistingVideos, { onContinue });
      return;
    }
    setIsCovered(true);
    dispatch(log({ event: 'handleOpenDraft' }));
    const drafts = await getDrafts();
    const outcome = drafts.length ? 'have drafts' : 'no drafts';
    dispatch(log({ event: `handleOpenDraft: ${outcome}`, data: { drafts } }));
    if (drafts.length) {
      const next = dialogs.isOpen('replace') ? 'hiding modal' : 'launching banuba';
      dispatch(log({ event: `handleOpenDraft: ${next}`, data: { drafts } }));
      launchFromCard({ entryPoint: DRAFTS });
      return;
    }
    pausePlayer();
    dialogs.show('draft');
    setIsCovered(false);
  };
  const continueFromDraftDialog = (hasDrafts: boolean | null) => {
    launchAfterDialog({ entryPoint: hasDrafts ? DRAFTS : CAMERA });
  };

  const edit = () => {
    pausePlayer();
    if (isWeb) {
      const isEditable = pick.kind === EFileType.VIDEO && onWebVideoEditorContinue !== undefined;
      if (!isEditable || !timelineVideo?.id) {
        openReplaceDialog();
        return;
      }
      openTimelineEditor(timelineVideo.id);
      return;
    }
    if (saved.isDownloading) return;
    const savedVideo = pick.currentIntro?.s3_video_url;
    const { lastDraft } = pick.controls;
    // That of a quiz can't be deleted: it gives way to any kind.
    if (pick.kind === EFileType.IMAGE || props.isQuiz) openReplaceDialog();
    else if (pick.kind === EFileType.YOUTUBE) onYoutubePress();
    else if (pick.kind === EFileType.GOOGLE_SLIDES) onGoogleSlidesPress();
    else if (lastDraft) void launch({ entryPoint: DRAFTS, draftId: lastDraft.sequenceId });
    else if (isPrefilled && savedVideo) void saved.download(savedVideo);
    else dialogs.show('draft');
  };

  const launchAtOnce = useEffectEvent(() => {
    if (isWeb) openTimelineEditor(timelineVideoId);
    else if (!isEditorOpen) void launch({ entryPoint: DRAFTS });
  });
  const isLaunchedAtOnce = isWeb ? timelineVideoId !== undefined : launchVideoEditorWithDrafts;
  useEffect(() => {
    if (!isLaunchedAtOnce) return undefined;
    // A stack that comes with its first screen takes no other one yet.
    const timer = setTimeout(launchAtOnce);
    return () => clearTimeout(timer);
  }, [isLaunchedAtOnce]);

  return {
    isEditorOpen,
    /** The editor is on its way. */
    isCovered,
    isDownloading: saved.isDownloading,
    cancelDownload: saved.cancel,
    create,
    openGallery,
    openDrafts,
    continueFromDraftDialog,
    edit,
  };
}
export type IntroEditor = ReturnType<typeof useIntroEditor>;

/** Brings a vesk's video to the phone, so that its editor can open it. */
function useSavedVideoDownload(onDownloaded: (localVideoUri: string) => void) {
  const dispatch = useDispatch();
  const [isDownloading, setIsDownloading] = useState(false);
  const request = useRef<{ cancel(): void }>(undefined);

  /** What arrives after this opens nothing. */
  const cancel = () => {
    request.current?.cancel();
    request.current = undefined;
    setIsDownloading(false);
  };
  useEffect(() => () => request.current?.cancel(), []);

  const download = async (url: string) => {
    const running = getLocalUrlPath(url);
    if (!running) {
      tellFailure();
      return;
    }
    request.current = running.request;
    setIsDownloading(true);
    const isCurrent = () => request.current === running.request;
    const end = () => {
      request.current = undefined;
      setIsDownloading(false);
    };
    try {
      const localVideoUri = await running.promise;
      if (!isCurrent()) return;
      end();
      onDownloaded(localVideoUri);
    } catch (error) {
      if (!isCurrent()) return;
      end();
      dispatch(logError({ event: 'TellYourStory.handleEditVideo: error', error }));
      tellFailure(error);
    }
  };

  return { isDownloading, download, cancel };
}
