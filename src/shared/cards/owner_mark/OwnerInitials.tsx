import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { getInitials } from './getInitials';

const SIZE = calcWidth(27);

interface Props {
  /** Lies over the circle's own: a position, or the radius of a larger circle. */
  style?: StyleProp<ViewStyle>;
  name?: string;
  photo?: string | null;
  /** In points, scaled by the caller. */
  size?: number;
  isGrayed?: boolean;
}

/** A person: the photo or, without one, the initials. */
export function OwnerInitials({ style, name, photo, size, isGrayed = false }: Props) {
  const side = size || SIZE;
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={name}
      style={[
        styles.circle,
        { width: side, height: side },
        !photo && styles.bordered,
        !photo && isGrayed && styles.grayBorder,
        style,
      ]}
    >
      {photo ? (
        <Picture uri={photo} />
      ) : (
        <Text style={[styles.initials, isGrayed && styles.grayInitials]}>{getInitials(name)}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  bordered: { borderWidth: 2, borderColor: colors.black },
  grayBorder: { borderColor: colors.gray19 },
  initials: {
    color: colors.black,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s13,
    letterSpacing: -0.37,
    textAlign: 'center',
  },
  grayInitials: { color: colors.text },
});
