import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { editImage } from '@/platform/photo_editor/editImage';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { CropFrame } from './CropFrame';
import { isWhole, toPixels, turnFrame, WHOLE } from './frameGeometry';

interface Size {
  width: number;
  height: number;
}

interface Props {
  uri: string;
  onSave: (image: string, hasChanges: boolean) => void;
  onLeave: () => void;
  onError: (error: unknown) => void;
}

const sizeOf = (uri: string) =>
  new Promise<Size>((resolve, reject) => {
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject);
  });

/** Crops and turns one picture. */
export function PhotoEditor({ uri, onSave, onLeave, onError }: Props) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const [room, setRoom] = useState<Size>();
  const picture = useLoaded(uri, sizeOf, onError)?.value;
  const [turns, setTurns] = useState(0);
  const [frame, setFrame] = useState(WHOLE);
  const [isSaving, setIsSaving] = useState(false);

  const turned =
    picture && (turns % 2 ? { width: picture.height, height: picture.width } : picture);
  const scale = room && turned && Math.min(room.width / turned.width, room.height / turned.height);

  const turn = () => {
    setTurns((turns + 1) % 4);
    setFrame(turnFrame(frame));
  };
  const save = async () => {
    if (!turned) return;
    if (!turns && isWhole(frame)) {
      onSave(uri, false);
      return;
    }
    setIsSaving(true);
    try {
      onSave((await editImage(uri, { turns, crop: toPixels(frame, turned) })).address, true);
    } catch (error) {
      onError(error);
    }
  };

  return (
    <View
      style={[styles.screen, { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 16 }]}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {t('photoEditor.title')}
      </Text>
      <LeftToRight onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)} style={styles.room}>
        {picture && turned && scale ? (
          <View style={{ width: turned.width * scale, height: turned.height * scale }}>
            <View style={styles.centred}>
              <Image
                source={{ uri }}
                style={{
                  width: picture.width * scale,
                  height: picture.height * scale,
                  transform: [{ rotate: `${turns * 90}deg` }],
                }}
              />
            </View>
            <CropFrame
              frame={frame}
              height={turned.height * scale}
              onChange={setFrame}
              width={turned.width * scale}
            />
          </View>
        ) : (
          <ActivityIndicator color={colors.white} />
        )}
      </LeftToRight>
      <View style={styles.bar}>
        <GenericButton
          backgroundColor="transparent"
          content={t('common.cancel')}
          disabled={isSaving}
          onPress={onLeave}
        />
        <RoundButton disabled={isSaving || !picture} label={t('photoEditor.turn')} onPress={turn}>
          <RotateCw color={colors.primaryBlue} size={20} />
        </RoundButton>
        <GenericButton
          content={t('photoEditor.done')}
          dataSet={{ cy: 'photo-editor-done' }}
          disabled={!picture}
          isLoading={isSaving}
          onPress={save}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 20, backgroundColor: colors.black },
  // Above the shade around the frame.
  title: { zIndex: 1, color: colors.white, fontSize: fontSizes.s16, textAlign: 'center' },
  // Also keeps the corners away from the edge, where phones have gestures of their own.
  room: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 24,
  },
  centred: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 16,
  },
});
