import { useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { ScreenRoute } from '@/core/routes/routeParams';
import {
  cloneExistingVideo,
  loadVideo,
  startNewVideo,
} from '@/data/video_editor/videoEditorActions';
import {
  isVideoLoadingSeletor,
  videoLoadingErrorSeletor,
  videoIdSelector,
} from '@/data/video_editor/videoEditorSelectors';
import { cleanVideoEditor } from '@/data/video_editor/videoEditorSlice';
import { useWholeWindow } from '@/shared/side_menu/wholeWindow';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from './edits/editorStore';
import { pause } from './edits/playback';
import { EditorFrame } from './frame/EditorFrame';
import { EditorNotice } from './frame/EditorNotice';

/**
 * The timeline editor. Whoever opens it has asked for the film already, with `startNewVideo`,
 * `loadVideo` or `cloneExistingVideo`.
 */
export function VideoEditor() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const { onContinue, videoId, isCopy } = useRoute<ScreenRoute<'VeskVideoEditor'>>().params;
  const hasVideo = useSelector(videoIdSelector) != null;
  const isLoading = useSelector(isVideoLoadingSeletor);
  const hasFailed = useSelector(videoLoadingErrorSeletor) !== null;
  useWholeWindow();

  const open = () => {
    const request = isCopy ? cloneExistingVideo : loadVideo;
    store.dispatch(videoId ? request({ videoId }) : startNewVideo({}));
  };
  const openIfNeeded = useEffectEvent(() => {
    const { data, isLoading: isAskedFor, loadingError } = store.getState().videoEditor.video;
    if (!data && !isAskedFor && !loadingError) open();
  });
  const hasContinued = useRef(false);
  useEffect(() => {
    openIfNeeded();
    return () => {
      pause(store);
      // The film that goes on to the vesk is still needed.
      if (!hasContinued.current) store.dispatch(cleanVideoEditor());
    };
  }, [store]);

  if (hasFailed && !hasVideo) {
    return (
      <EditorNotice
        text={t('videoEditor.openFailed')}
        action={t('videoEditor.tryAgain')}
        onPress={open}
      />
    );
  }
  if (!hasVideo) return <EditorNotice isLoading={isLoading} text={t('videoEditor.opening')} />;
  const goOn = () => {
    hasContinued.current = true;
    onContinue();
  };
  return (
    <ScrollView horizontal contentContainerStyle={styles.frame}>
      <EditorFrame onContinue={goOn} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // With less its tools would lie over one another: narrow windows are moved along it.
  frame: { flexGrow: 1, minWidth: 720 },
});
