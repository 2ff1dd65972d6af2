import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { videoEditorPortal } from '@/data/video_editor/model/editorConstants';
import { refreshCanvas } from '@/data/video_editor/videoEditorActions';
import { isVideoLoadingSeletor, videoIdSelector } from '@/data/video_editor/videoEditorSelectors';
import { PlaceStatus, SpokenStatus } from './SpokenStatus';
import { KeysDialog } from '../keys/KeysDialog';
import { useEditorKeys } from '../keys/useEditorKeys';
import { useFocusByKeysOnly } from '../keys/useFocusByKeysOnly';
import { SettingsPanel } from '../settings/SettingsPanel';
import { FileDrop } from '../uploads/FileDrop';
import { Panels } from './Panels';
import { SaveGuard } from './SaveGuard';
import { TimelinePlace } from './TimelinePlace';
import { TopBar } from './TopBar';
import { Canvas } from '../canvas/Canvas';
import { editorTones } from '../kit/editorTones';
import { createSelector } from '@reduxjs/toolkit';
import { useTranslation } from 'react-i18next';
import { usedItemsSelector } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { toast } from '@/ui/toasts/toast';
import type { RootState } from '@/root/store/rootReducer';
import type { Size } from '@/data/video_editor/timelineVideoRecords';

/** Everything around the film: bar, panels, canvas and timeline. */
export function EditorFrame({ onContinue }: { onContinue: () => void }) {
  const [areKeysShown, setAreKeysShown] = useState(false);
  const showKeys = () => setAreKeysShown(true);
  const dispatch = useDispatch();
  const whole = useRef<View>(null);
  const portal = useRef<View>(null);
  useMissingFilesNotice();
  useEditorKeys(showKeys);
  useFocusByKeysOnly(whole);
  // What can be shown is shown at once; the workflow that opens a film does it again with all media.
  const videoId = useSelector(videoIdSelector);
  useEffect(() => {
    dispatch(refreshCanvas());
  }, [dispatch, videoId]);
  useEffect(() => {
    videoEditorPortal.current = portal.current;
    return () => {
      videoEditorPortal.current = null;
    };
  }, []);

  return (
    <View ref={whole} style={styles.whole} testID="video-editor">
      <TopBar onContinue={onContinue} onShowKeys={showKeys} />
      <View style={styles.middle}>
        <Panels />
        <CanvasArea />
        <SettingsPanel />
      </View>
      <TimelinePlace />
      <FileDrop />
      <View ref={portal} style={styles.portal} />
      <PlaceStatus />
      <SpokenStatus />
      <SaveGuard />
      <KeysDialog isVisible={areKeysShown} onClose={() => setAreKeysShown(false)} />
    </View>
  );
}

/** What the panels leave of the screen. */
function CanvasArea() {
  const [room, setRoom] = useState<Size>();
  return (
    <View onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.area}>
      {room && <Canvas room={room} />}
    </View>
  );
}

const missingFilesSelector = createSelector(
  [usedItemsSelector, ({ cloudAssets }: RootState) => cloudAssets.cloudAssetFaults],
  (items, faults) => {
    const ids = items.flatMap(({ cloudAssetId }) => cloudAssetId ?? []);
    return new Set(ids.filter(id => Object.hasOwn(faults, id))).size;
  },
);

/** A film opens with what there is. Once it is open, the creator hears of the rest. */
function useMissingFilesNotice() {
  const { t } = useTranslation();
  const isLoading = useSelector(isVideoLoadingSeletor);
  const count = useSelector(missingFilesSelector);
  useEffect(() => {
    if (!isLoading && count > 0) toast(t('videoEditor.missingFiles', { count }));
  }, [isLoading, count, t]);
}

const styles = StyleSheet.create({
  whole: { flex: 1, overflow: 'hidden' },
  middle: { flex: 1, flexDirection: 'row', minHeight: 0 },
  portal: { position: 'absolute', zIndex: 9, top: 0, start: 0 },
  area: { flex: 1, minWidth: 0, backgroundColor: editorTones.ground },
});
