import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { usePageWidth } from './usePageWidth';

interface Props extends Pick<TouchableProps, 'onPress' | 'disabled' | 'dataSet'> {
  icon: ReactNode;
  text: string;
}

/** A drawing above one word; four of them fill a page. */
export function PanelButton({ icon, text, ...props }: Props) {
  const width = (usePageWidth() - calcWidth(10)) / 4;
  return (
    <Touchable {...props} accessibilityLabel={text} style={[styles.button, { width }]}>
      {icon}
      <Text numberOfLines={1} style={[styles.text, props.disabled && styles.off]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: calcHeight(53),
    paddingHorizontal: 2,
    borderWidth: 1,
    borderColor: colors.gray21,
    borderRadius: radii.small,
    backgroundColor: colors.white,
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s11 },
  off: { color: tones.disabled },
});
