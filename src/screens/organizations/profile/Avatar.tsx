import Pencil from 'lucide-react-native/icons/pencil';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { defaultAvatar } from './defaultAvatar';

interface Props {
  image?: string | null;
  isUploading: boolean;
  label: string;
  onPress: () => void;
}

/** The user's picture, with the button that changes it. */
export function Avatar({ image, isUploading, label, onPress }: Props) {
  return (
    <View style={styles.avatar}>
      <View style={[styles.circle, !!image && styles.bordered]}>
        {image ? (
          <Picture uri={image} />
        ) : (
          <Image accessibilityIgnoresInvertColors source={defaultAvatar} style={styles.picture} />
        )}
        {isUploading && (
          <View style={styles.cover}>
            <ActivityIndicator color={colors.white} />
          </View>
        )}
      </View>
      <RoundButton
        disabled={isUploading}
        hitSlop={12}
        label={label}
        onPress={onPress}
        style={styles.pencil}
      >
        <Pencil color={colors.primaryBlue} size={calcWidth(14)} />
      </RoundButton>
    </View>
  );
}

const SIZE = calcWidth(100);
const PENCIL = calcWidth(28);

const styles = StyleSheet.create({
  avatar: { alignSelf: 'center', width: SIZE, height: SIZE },
  circle: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.lightGray24,
    overflow: 'hidden',
  },
  bordered: { borderWidth: 1, borderColor: colors.lightGray34 },
  picture: { width: SIZE, height: SIZE },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlack2,
  },
  pencil: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: PENCIL,
    height: PENCIL,
    borderRadius: PENCIL / 2,
  },
});
