import History from 'lucide-react-native/icons/history';
import Images from 'lucide-react-native/icons/images';
import VideoOff from 'lucide-react-native/icons/video-off';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { pickProblem } from '@/data/uploads/media_files/pickProblem';
import { playerTimeTimeConvertor } from '@/shared/media/players/playerTimeTimeConvertor';
import { hasCameraView } from '@/platform/camera/hasCameraView';
import { addressOfFile } from '@/platform/files/fileAddress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { pickFromGallery, takeWithCamera } from '@/platform/media_picker/pickMedia';
import type { PickMedia } from '@/platform/media_picker/pickMediaType';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { openAppSettings } from '@/platform/permissions/openAppSettings';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import type { Clip } from './clip';
import { EditorButton } from '../EditorButton';
import { EditorBar, EditorScreen, editorText } from '../EditorScreen';
import { useEditorCamera } from '../useEditorCamera';
import { Touchable } from '@/ui/buttons/Touchable';
import { Transition } from '@/ui/widgets/Transition';

interface Props {
  /** What to open by itself. */
  opens: 'camera' | 'gallery' | null;
  hasDrafts: boolean;
  onClip: (address: string, source: Clip['source']) => void;
  onDrafts: () => void;
  onLeave: () => void;
  /** Gives the way to stop while the camera records. */
  onRecording: (stop?: () => void) => void;
}

/** Recordings end by themselves then, in seconds. */
const LONGEST = 600;

/** Records a video, or takes one from the gallery. */
export function ClipSource({ opens, hasDrafts, onClip, onDrafts, onLeave, onRecording }: Props) {
  const { t } = useTranslation();
  const { camera, picture, otherCamera, isReady, problem } = useEditorCamera({
    first: 'user',
    missingText: t('clipEditor.noCamera'),
    withSound: true,
    onRecorded: file => onClip(addressOfFile(file), 'camera'),
  });
  const [isRecording, setIsRecording] = useState(false);
  const [seconds, setSeconds] = useState(0);
  const [isRunning, setIsRunning] = useState(false);
  const [pickError, setPickError] = useState('');
  const error = pickError || problem;
  useAskBeforeLeaving(isRecording);
  const tellOwner = useEffectEvent(onRecording);
  useEffect(() => {
    if (!isRecording) return;
    tellOwner(() => camera.current?.stopRecording());
    return () => tellOwner();
  }, [isRecording, camera]);

  const pick = async (from: PickMedia, source: Clip['source']) => {
    try {
      const picked = await from({ mediaType: 'video' });
      setPickError('');
      if (picked) onClip(picked.path, source);
    } catch (reason) {
      setPickError(pickProblem(reason));
    }
  };
  const openGallery = () => void pick(pickFromGallery, 'gallery');
  const record = () => {
    if (!hasCameraView) {
      void pick(takeWithCamera, 'camera');
    } else if (isRecording) {
      camera.current?.stopRecording();
    } else {
      setIsRunning(false);
      camera.current?.startRecording(() => setIsRunning(true));
      setSeconds(0);
      setIsRecording(true);
    }
  };

  const openAsked = useEffectEvent(() => {
    if (opens === 'gallery') openGallery();
    if (opens === 'camera' && !hasCameraView) record();
  });
  useEffect(() => {
    const timer = setTimeout(() => openAsked(), 0);
    return () => clearTimeout(timer);
  }, []);

  const tick = useEffectEvent(() => {
    setSeconds(seconds + 1);
    if (seconds + 1 >= LONGEST) record();
  });
  useEffect(() => {
    if (!isRecording || !isRunning) return;
    const timer = setInterval(() => tick(), 1000);
    return () => clearInterval(timer);
  }, [isRecording, isRunning]);

  return (
    <EditorScreen
      picture={picture}
      onLeave={onLeave}
      title={
        isRecording && (
          <View accessibilityLiveRegion="none" style={styles.time}>
            <View style={styles.dot} />
            <Text style={styles.timeText}>{playerTimeTimeConvertor(seconds)}</Text>
          </View>
        )
      }
      action={!isRecording && otherCamera}
    >
      <View style={styles.middle}>
        {error !== '' && (
          <View accessibilityRole="alert" style={styles.notice}>
            <VideoOff color={colors.white} size={32} />
            <Text style={editorText}>{error}</Text>
            {openAppSettings && (
              <GenericButton content={t('common.goToSettings')} onPress={openAppSettings} />
            )}
          </View>
        )}
      </View>
      <EditorBar>
        <EditorButton
          disabled={isRecording}
          icon={Images}
          isNamed
          label={t('clipEditor.gallery')}
          onPress={openGallery}
          style={styles.side}
        />
        <RecordButton disabled={!isReady} isRecording={isRecording} onPress={record} />
        {hasDrafts ? (
          <EditorButton
            disabled={isRecording}
            icon={History}
            isNamed
            label={t('clipEditor.drafts')}
            onPress={onDrafts}
            style={styles.side}
          />
        ) : (
          <View style={styles.side} />
        )}
      </EditorBar>
    </EditorScreen>
  );
}

interface RecordProps {
  isRecording: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** A red disc that turns into a square while it records. */
function RecordButton({ isRecording, disabled, onPress }: RecordProps) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityLabel={t(isRecording ? 'clipEditor.stop' : 'clipEditor.record')}
      dataSet={{ cy: 'clip-editor-record' }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.ring, disabled && styles.disabled]}
    >
      <Transition states={shapes} state={isRecording ? 1 : 0} duration={180} style={styles.disc} />
    </Touchable>
  );
}

const shapes = [
  { width: 60, height: 60, borderRadius: 30 },
  { width: 30, height: 30, borderRadius: 8 },
];

const styles = StyleSheet.create({
  side: { width: 88 },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.transparentBlack2,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.lightRed },
  timeText: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s14 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  notice: { alignItems: 'center', gap: 16, maxWidth: 300 },
  ring: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: colors.white,
    borderRadius: radii.pill,
  },
  disabled: { opacity: 0.4 },
  disc: { backgroundColor: colors.lightRed },
});
