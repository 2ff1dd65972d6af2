import type { ReactElement, ReactNode } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { calcFontSize, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from './Touchable';
import { useFocusAfter } from './useFocusAfter';

export interface GenericButtonProps extends Omit<TouchableProps, 'children'> {
  content?: ReactNode;
  renderedIcon?: ReactElement;
  /** "left" is before the label, in the reading direction; anything else after it. */
  iconPosition?: 'left' | 'right';
  isLoading?: boolean;
  isSmall?: boolean;
  /** Design width; a `style` may override it. */
  width?: number;
  /** Colours that go together. One given by itself takes its place. */
  look?: keyof typeof looks;
  backgroundColor?: string;
  borderColor?: string;
  color?: string;
  isbold?: boolean;
  /** Design size. */
  fontSize?: number;
}

const looks = {
  filled: { fill: colors.primaryBlue, border: undefined, text: colors.white },
  outlined: { fill: colors.white, border: colors.primaryBlue, text: colors.primaryBlue },
  /** The way that isn't meant first. */
  quiet: { fill: colors.white, border: tones.line, text: colors.text },
  plain: { fill: 'transparent', border: undefined, text: colors.primaryBlue },
  /** It takes something away. */
  dangerous: { fill: tones.danger, border: undefined, text: colors.white },
};

/** The text button. All others with words in a pill are sizes and colours of it. */
export function GenericButton({
  content,
  renderedIcon,
  iconPosition = 'left',
  isLoading = false,
  disabled = false,
  isSmall = false,
  width = 120,
  look = 'filled',
  backgroundColor = looks[look].fill,
  borderColor = looks[look].border,
  color = looks[look].text,
  isbold = false,
  fontSize = 16,
  style,
  ...props
}: GenericButtonProps) {
  const isOff = disabled === true || isLoading;
  const ref = useFocusAfter(isLoading);
  return (
    <Touchable
      isSingle
      accessibilityLabel={typeof content === 'string' ? content : undefined}
      aria-busy={isLoading}
      ref={ref}
      {...props}
      disabled={isOff}
      style={[
        styles.button,
        iconPosition === 'left' && styles.iconFirst,
        {
          width: calcWidth(width),
          height: isSmall ? 28 : 45,
          backgroundColor: isOff ? tones.disabledGround : backgroundColor,
        },
        borderColor !== undefined && !isOff && { borderWidth: 1, borderColor },
        style,
      ]}
    >
      {isLoading ? (
        <ActivityIndicator color={colors.black} size="small" />
      ) : (
        <>
          {!!content && (
            <Text
              numberOfLines={1}
              style={[
                styles.label,
                isbold && styles.bold,
                { color: isOff ? tones.disabledLabel : color, fontSize: calcFontSize(fontSize) },
              ]}
            >
              {content}
            </Text>
          )}
          {renderedIcon}
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    maxWidth: '100%',
    paddingHorizontal: 8,
    borderRadius: radii.pill,
  },
  iconFirst: { flexDirection: 'row-reverse' },
  // A long one gives way, not the icon beside it.
  label: { flexShrink: 1000, fontFamily: fontFamilies.GilroyMedium, textAlign: 'center' },
  bold: { fontFamily: fontFamilies.GilroyBold },
});
