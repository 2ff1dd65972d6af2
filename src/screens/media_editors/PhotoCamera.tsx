import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, radii } from '@/ui/theme/theme';
import { EditorScreen, editorText } from './EditorScreen';
import { useEditorCamera } from './useEditorCamera';

interface Props {
  onPhoto: (photo: Blob | null) => void;
  onError: (error: unknown) => void;
}

/** Takes one photo. */
export function PhotoCamera({ onPhoto, onError }: Props) {
  const { t } = useTranslation();
  const { camera, picture, otherCamera, isReady, problem } = useEditorCamera({
    first: 'environment',
    missingText: t('photoEditor.noCamera'),
  });
  const [isTaking, setIsTaking] = useState(false);

  const take = () => {
    setIsTaking(true);
    camera.current?.takePhoto().then(onPhoto, onError);
  };
  return (
    <EditorScreen picture={picture} action={otherCamera} onLeave={() => onPhoto(null)}>
      {problem ? (
        <Text accessibilityRole="alert" style={styles.notice}>
          {problem}
        </Text>
      ) : (
        <Touchable
          accessibilityLabel={t('common.photo')}
          dataSet={{ cy: 'photo-camera-take' }}
          disabled={!isReady || isTaking}
          onPress={take}
          style={styles.ring}
        >
          <View style={styles.disc} />
        </Touchable>
      )}
    </EditorScreen>
  );
}

const styles = StyleSheet.create({
  notice: { ...editorText, maxWidth: 300, alignSelf: 'center', marginVertical: 'auto' },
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
