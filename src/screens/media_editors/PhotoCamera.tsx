import SwitchCamera from 'lucide-react-native/icons/switch-camera';
import X from 'lucide-react-native/icons/x';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EditorButton } from '@/screens/media_editors/clip_editor/EditorButton';
import { pickProblem } from '@/data/uploads/media_files/pickProblem';
import { CameraView } from '@/platform/camera/CameraView';
import type { CameraHandle } from '@/platform/camera/cameraViewProps';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';

interface Props {
  onPhoto: (photo: Blob | null) => void;
  onError: (error: unknown) => void;
}

/** Takes one photo. */
export function PhotoCamera({ onPhoto, onError }: Props) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const camera = useRef<CameraHandle>(null);
  const [facing, setFacing] = useState<'user' | 'environment'>('environment');
  const [state, setState] = useState<'waiting' | 'ready' | 'missing'>('waiting');
  const [problem, setProblem] = useState('');
  const [hasOtherCamera, setHasOtherCamera] = useState(false);

  const take = () => {
    setState('waiting');
    camera.current?.takePhoto().then(onPhoto, onError);
  };
  return (
    <View
      style={[styles.screen, { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 24 }]}
    >
      {state !== 'missing' && (
        <CameraView
          ref={camera}
          facing={facing}
          label={t('clipEditor.camera')}
          onError={reason => {
            setState('missing');
            setProblem(pickProblem(reason, t('photoEditor.noCamera')));
          }}
          onReady={details => {
            setHasOtherCamera(details.hasOtherCamera);
            setState('ready');
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.bar}>
        <EditorButton
          icon={<X color={colors.white} size={22} />}
          label={t('buttons.close')}
          onPress={() => onPhoto(null)}
        />
        {hasOtherCamera && (
          <EditorButton
            icon={<SwitchCamera color={colors.white} size={22} />}
            label={t('clipEditor.otherCamera')}
            onPress={() => setFacing(facing === 'user' ? 'environment' : 'user')}
          />
        )}
      </View>
      {state === 'missing' ? (
        <Text accessibilityRole="alert" style={styles.notice}>
          {problem}
        </Text>
      ) : (
        <Touchable
          accessibilityLabel={t('common.photo')}
          dataSet={{ cy: 'photo-camera-take' }}
          disabled={state !== 'ready'}
          onPress={take}
          style={styles.ring}
        >
          <View style={styles.disc} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: colors.black },
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 },
  notice: {
    maxWidth: 300,
    alignSelf: 'center',
    marginVertical: 'auto',
    color: colors.white,
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  ring: {
    width: 76,
    height: 76,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: colors.white,
    borderRadius: radii.pill,
  },
  disc: { width: 60, height: 60, borderRadius: 30, backgroundColor: colors.white },
});
