import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { setCurrentFlow } from '@/core/activity/appActivitySlice';
import type { ScreenRoute } from '@/core/routes/routeParams';
import {
  cloneExistingVideo,
  loadVideo,
  startNewVideo,
} from '@/data/video_editor/videoEditorActions';
import {
  isVideoLoadingSeletor,
  videoConfigSeletor,
  videoIdSelector,
  videoLoadingErrorSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { cleanVideoEditor } from '@/data/video_editor/videoEditorSlice';
import type { RootState } from '@/root/store/rootReducer';
import { useWholeWindow } from '@/shared/side_menu/wholeWindow';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from './edits/editorStore';
import { pause } from './edits/playback';
import { EditorFrame } from './frame/EditorFrame';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { BackButton } from '@/ui/headers/BackButton';
import { Text } from '@/ui/text/Text';
import { editorTones } from './kit/editorTones';

/** Whoever only looked into the editor has nothing to go on with. */
const begunVideoIdSelector = (state: RootState) =>
  videoConfigSeletor(state)?.duration ? videoIdSelector(state) : null;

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

  // What a reload finds: the home then offers to go on.
  const begunId = useSelector(begunVideoIdSelector);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (!isInFront || !begunId) return undefined;
    store.dispatch(setCurrentFlow({ timelineVideoId: begunId }));
    return () => void store.dispatch(setCurrentFlow({ timelineVideoId: null }));
  }, [store, isInFront, begunId]);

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

interface NoticeProps {
  text: string;
  isLoading?: boolean;
  action?: string;
  onPress?: () => void;
}

/** Stands in for the editor while there is no film to show. */
const EditorNotice = ({ text, isLoading = false, action, onPress }: NoticeProps) => (
  <View style={styles.whole}>
    <View style={styles.back}>
      <BackButton />
    </View>
    {isLoading && <ActivityIndicator color={editorTones.accent} size="large" />}
    <Text role="status" style={styles.text}>
      {text}
    </Text>
    {action !== undefined && <GenericButton content={action} onPress={onPress} />}
  </View>
);

const styles = StyleSheet.create({
  // With less its tools would lie over one another: narrow windows are moved along it.
  frame: { flexGrow: 1, minWidth: 720 },
  whole: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    backgroundColor: editorTones.ground,
  },
  back: { position: 'absolute', top: 16, start: 16 },
  text: { color: editorTones.quietText, fontSize: 15, textAlign: 'center' },
});
