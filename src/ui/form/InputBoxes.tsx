import { type RefObject, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { calcFontSize, scale1 } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Input, type InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { readCode } from './readCode';

const BLINK_MS = 500;

/** Blinks where the next character goes. */
function Caret() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setInterval(() => setIsShown(shown => !shown), BLINK_MS);
    return () => clearInterval(timer);
  }, []);
  return <View style={[styles.caret, !isShown && styles.hidden]} />;
}

interface Props {
  cellCount: number;
  value: string;
  onChange: (code: string) => void;
  style?: StyleProp<ViewStyle>;
  cellStyle?: StyleProp<ViewStyle>;
  /** The hidden field. */
  ref?: RefObject<InputRef | null>;
}

/** A code field drawn as cells: one hidden field, so that codes can be pasted and filled in. */
export function InputBoxes({ cellCount, value, onChange, style, cellStyle, ref }: Props) {
  const { t } = useTranslation();
  const ownRef = useRef<InputRef>(null);
  const input = ref ?? ownRef;
  const [isFocused, setIsFocused] = useState(false);
  const [width, setWidth] = useState(0);
  const cells = Array.from({ length: cellCount }, (_, index) => value.charAt(index));

  const change = (text: string) => {
    const code = readCode(value, text, cellCount);
    if (code !== value) onChange(code);
    if (code.length === cellCount) input.current?.blur();
  };

  /** Entry goes on from the tapped cell. */
  const cutAt = (x: number) => {
    const cell = Math.floor((x / width) * cellCount);
    if (cell < value.length) onChange(value.slice(0, Math.max(cell, 0)));
  };

  return (
    <View
      // Codes run from left to right in every language.
      {...(inBrowser && { dir: 'ltr' })}
      testID="code-cells"
      style={[styles.row, phoneRow, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {cells.map((character, index) => {
        const isNext = isFocused && index === Math.min(value.length, cellCount - 1);
        return (
          <View key={index} style={[styles.cell, cellStyle, isNext && styles.next]}>
            {character ? (
              <Text style={[styles.character, isNext && styles.nextCharacter]}>{character}</Text>
            ) : (
              isNext && <Caret />
            )}
          </View>
        );
      })}
      <Input
        ref={input}
        accessibilityLabel={t('buttons.code')}
        value={value}
        onChangeText={change}
        selection={{ start: value.length, end: value.length }}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        autoCapitalize="none"
        autoCorrect={false}
        caretHidden
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        {...onTapAt(cutAt)}
        style={styles.input}
      />
    </View>
  );
}

/** Browsers report a tap on a field as a click, phones as the end of a press. */
const onTapAt = (handle: (x: number) => void) =>
  inBrowser
    ? { onClick: (event: { nativeEvent: MouseEvent }) => handle(event.nativeEvent.offsetX) }
    : {
        onPressOut: (event: { nativeEvent: { locationX: number } }) =>
          handle(event.nativeEvent.locationX),
      };

const SIZE = 65;

const phoneRow: ViewStyle | undefined = inBrowser ? undefined : { direction: 'ltr' };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scale1(12), maxWidth: '100%' },
  cell: {
    flexShrink: 1,
    width: scale1(SIZE),
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  next: { borderColor: colors.primaryBlue, ...shadows.raised },
  character: { fontFamily: fontFamilies.GilroyBold, fontSize: calcFontSize(24) },
  nextCharacter: { color: colors.primaryBlue },
  // Not fully transparent: iOS sends no taps to what cannot be seen.
  input: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    opacity: 0.02,
    color: 'transparent',
  },
  caret: { width: 2, height: scale1(26), borderRadius: 1, backgroundColor: colors.primaryBlue },
  hidden: { opacity: 0 },
});
