import type { ComponentRef, Ref } from 'react';
import { Text as NativeText, type TextProps as NativeProps, type TextStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

export type TextRef = ComponentRef<typeof NativeText>;
export type TextProps = NativeProps & { ref?: Ref<TextRef> };

/** Texts follow the phone's text size as far as the layouts hold. */
export const MOST_GROWTH = 1.3;

// Latin text in a mirrored layout would hang at the wrong edge: browsers take each text's own
// direction unless the alignment is logical.
const logicalStart = (inBrowser ? { textAlign: 'start' } : undefined) as TextStyle | undefined;

const base: TextStyle = {
  color: colors.text,
  fontFamily: fontFamilies.UniSans,
  fontSize: fontSizes.s14,
  ...logicalStart,
};

export const BaseText = ({ style, ...props }: TextProps) => (
  <NativeText maxFontSizeMultiplier={MOST_GROWTH} style={[base, style]} {...props} />
);
