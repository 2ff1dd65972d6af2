import type { ComponentRef, Ref } from 'react';
import { Text as NativeText, type TextProps, type TextStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

// Latin text in a mirrored layout would hang at the wrong edge: browsers take each text's own
// direction unless the alignment is logical.
const logicalStart = (inBrowser ? { textAlign: 'start' } : undefined) as TextStyle | undefined;

const base: TextStyle = {
  color: colors.text,
  fontFamily: fontFamilies.UniSans,
  fontSize: fontSizes.s14,
  ...logicalStart,
};

/** The app's text: designed sizes hold whatever text size the system is set to. */
export function Text({
  style,
  ...props
}: TextProps & { ref?: Ref<ComponentRef<typeof NativeText>> }) {
  return <NativeText allowFontScaling={false} style={[base, style]} {...props} />;
}
