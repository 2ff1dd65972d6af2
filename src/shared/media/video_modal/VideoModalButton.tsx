import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

export type VideoModalButtonStyle = keyof typeof looks;

interface Props {
  label?: string;
  look?: VideoModalButtonStyle;
  onPress?: () => void;
}

/** Its place stays empty without an action, so that the other one keeps its side. */
export function VideoModalButton({ label, look = 'transparent', onPress }: Props) {
  if (!onPress) return <View />;
  const { color, ...ground } = looks[look];
  return (
    <Touchable onPress={onPress} style={[styles.button, ground]}>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Touchable>
  );
}

const looks = {
  primary: {
    color: colors.white,
    backgroundColor: colors.primaryBlue,
    borderColor: colors.primaryBlue,
  },
  secondary: { color: colors.text, backgroundColor: colors.gray16, borderColor: colors.gray16 },
  transparent: {
    color: colors.white,
    backgroundColor: colors.transparentBlack,
    borderColor: colors.white,
  },
};

const styles = StyleSheet.create({
  button: {
    flexShrink: 1,
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(16),
    borderWidth: 1,
    borderRadius: 32,
  },
  label: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16, textAlign: 'center' },
});
