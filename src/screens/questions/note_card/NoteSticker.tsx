import { memo, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import { getFontFamily } from '@/data/content/summary/getFontFamily';
import { inBrowser } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Touchable } from '@/ui/buttons/Touchable';
import type { InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, theme, tones } from '@/ui/theme/theme';
import { GrowingInput } from '@/ui/text/GrowingInput';
import { getNoteSizes } from './getNoteSizes';
import { lightOrDark } from './lightOrDark';
import { NoteToolStrip, type NoteToolProps } from './NoteToolStrip';

interface Props extends NoteToolProps {
  /** From 0. */
  index: number;
  /** Its place among the others, for screen readers. */
  label: string;
  isActive: boolean;
  /** The fonts of the cards have come. */
  hasFont: boolean;
  disabled: boolean;
  onPress: (index: number) => void;
}

const MOST_CHARACTERS = 150;

/** One card of the summary, as learners see it, with its tools. */
export const NoteSticker = memo(function NoteSticker({
  index,
  label,
  isActive,
  hasFont,
  disabled,
  onPress,
  ...tools
}: Props) {
  const { note, onChange, onIconPress } = tools;
  const { t } = useTranslation();
  const input = useRef<InputRef>(null);
  const [isFocused, setIsFocused] = useState(false);

  useEffect(() => {
    if (!isActive) return;
    const frame = requestAnimationFrame(() => focusInPlace(input.current));
    return () => cancelAnimationFrame(frame);
  }, [isActive]);

  return (
    <Pressable
      // A larger target for the field, nothing of its own.
      accessible={false}
      tabIndex={-1}
      onPress={() => focusInPlace(input.current)}
      style={[
        styles.card,
        {
          borderColor: isFocused ? colors.primaryBlue : note.color,
          backgroundColor: note.color,
        },
      ]}
    >
      <View style={styles.text}>
        <GrowingInput
          ref={input}
          mostHeight={TEXT_HEIGHT}
          accessibilityLabel={label}
          placeholder={t('addQuestion.notePlaceholder')}
          placeholderTextColor={tones.secondaryText}
          dataSet={summaryNotesInputValueDataSet}
          value={note.text}
          maxLength={MOST_CHARACTERS}
          editable={isActive && !disabled}
          aria-hidden={!isActive}
          tabIndex={isActive ? 0 : -1}
          onChangeText={text => {
            onChange({ ...note, text });
            onIconPress();
          }}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[
            swipable,
            getNoteSizes(note.text),
            {
              color: colors[lightOrDark(note.color)],
              fontFamily: hasFont ? getFontFamily(theme, note.font) : undefined,
              textAlign: note.align,
            },
          ]}
        />
      </View>
      {isActive && note.text !== '' && (
        <Text style={[styles.counter, { color: colors[lightOrDark(note.color)] }]}>
          {`${note.text.length} / ${MOST_CHARACTERS}`}
        </Text>
      )}
      <View style={styles.tools}>{isActive && <NoteToolStrip {...tools} />}</View>
      {!isActive && (
        <Touchable
          accessibilityLabel={label}
          hitSlop={0}
          onPress={() => onPress(index)}
          style={styles.wayToFront}
        />
      )}
    </Pressable>
  );
});

/** A browser would scroll to where the card still is. */
const focusInPlace = (field: InputRef | null) =>
  (field as { focus: (options?: FocusOptions) => void } | null)?.focus({ preventScroll: true });

/** Else a browser takes a finger on the text for itself. */
const swipable = (inBrowser ? { touchAction: 'pan-y' } : undefined) as TextStyle | undefined;

/** Lines break where learners see them break. */
const EDGE = 1.5;

const TEXT_HEIGHT = calcHeight(180);

const summaryNotesInputValueDataSet = { cy: 'create-summary-notes-input' };

const styles = StyleSheet.create({
  card: {
    width: calcWidth(327),
    minHeight: calcHeight(268),
    paddingTop: calcHeight(24),
    paddingBottom: calcHeight(8),
    paddingHorizontal: calcWidth(20) - EDGE,
    borderWidth: EDGE,
    borderRadius: radii.card,
    ...createShadow({ distance: 14, offset: [0, 5], color: colors.transparentBlack }),
  },
  text: { height: TEXT_HEIGHT, marginBottom: calcHeight(12), justifyContent: 'center' },
  counter: { position: 'absolute', top: 6, end: 14, fontSize: fontSizes.s12 },
  tools: { height: 40 },
  wayToFront: { ...StyleSheet.absoluteFill, borderRadius: radii.card },
});
