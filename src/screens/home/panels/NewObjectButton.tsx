import Plus from 'lucide-react-native/icons/plus';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import type { DataSet } from '../../../../types/data_set';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  text: string;
  color: string;
  isLarge?: boolean;
  disabled?: boolean;
  /** Looks disabled, but says why when pressed. */
  isGreyed?: boolean;
  onPress: () => void;
  dataSet?: DataSet;
}

/** A white pill with a plus, in the colour of what it makes. */
export function NewObjectButton({
  text,
  color,
  isLarge = false,
  disabled = false,
  isGreyed = disabled,
  onPress,
  dataSet,
}: Props) {
  const { i18n } = useTranslation();
  // German names are longer.
  const smallSize = i18n.language === 'de' ? fontSizes.s13 : fontSizes.s14;
  return (
    <Touchable
      dataSet={dataSet}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        isLarge ? styles.large : styles.small,
        isGreyed && !isLarge && styles.greyed,
        disabled && isLarge && styles.faded,
      ]}
    >
      <Plus color={color} size={calcWidth(isLarge ? 24 : 16)} strokeWidth={3} />
      <Text
        numberOfLines={2}
        style={[styles.text, { color, fontSize: isLarge ? fontSizes.s20 : smallSize }]}
      >
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(8),
    paddingHorizontal: calcWidth(12),
    borderRadius: 60,
    backgroundColor: colors.white,
    ...createShadow({ distance: 16, offset: [0, 4], color: colors.lightGray34 }),
  },
  large: { height: calcHeight(60), gap: calcWidth(16) },
  small: { height: 48 },
  greyed: { backgroundColor: colors.lightGray1 },
  faded: { opacity: 0.6 },
  text: { flexShrink: 1, fontFamily: fontFamilies.GilroyBold },
});
