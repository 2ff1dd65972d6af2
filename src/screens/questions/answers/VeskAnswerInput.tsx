import { memo, type Ref, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import GripVertical from 'lucide-react-native/icons/grip-vertical';
import Sortable from 'react-native-sortables';
import Check from 'lucide-react-native/icons/check';
import { useAnswerLetter } from '@/core/texts/useAnswerLetter';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import { type Steps, movable } from '@/ui/sorting/movable';
import { GrowingInput } from '@/ui/text/GrowingInput';
import type { InputRef } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { inBrowser } from '@/platform/os';
import { Text } from '@/ui/text/Text';
import { Touchable } from '@/ui/buttons/Touchable';

interface Props {
  item: AnswerChoice;
  /** From 0; gives the letter. */
  index: number;
  count: number;
  color: string;
  /** The words are the AI's: typing replaces them. */
  isProposed: boolean;
  autoFocus: boolean;
  disabled: boolean;
  inputRef: (id: number, input: InputRef | null) => void;
  onChangeText: (id: number, text: string) => void;
  onMove: (id: number, steps: Steps) => void;
  /** The Enter key. */
  onLeave: (id: number) => void;
  /** Without it no answer is the right one. */
  onSelect?: (id: number) => void;
  /** Without it the answer has to stay. */
  onRemove?: (id: number) => void;
}

/** One answer of the question being written. */
export const VeskAnswerInput = memo(function VeskAnswerInput({
  item: { id, text, is_correct },
  index,
  count,
  color,
  isProposed,
  autoFocus,
  disabled,
  inputRef,
  onChangeText,
  onMove,
  onLeave,
  onSelect,
  onRemove,
}: Props) {
  const { t } = useTranslation();
  const letter = useAnswerLetter(index);
  const { isFocused, isRecent, onFocus, onBlur } = useRecentFocus();
  return (
    <View
      style={[
        styles.answer,
        { backgroundColor: color, borderColor: isFocused ? colors.primaryBlue : color },
      ]}
    >
      <AnswerHandle
        letter={letter}
        answer={text}
        index={index}
        count={count}
        onMove={steps => onMove(id, steps)}
      />
      <View style={styles.field}>
        <GrowingInput
          ref={(input => inputRef(id, input)) satisfies Ref<InputRef>}
          accessibilityLabel={t('addQuestion.answer', { letter })}
          placeholder={t('addQuestion.answerPlaceholder')}
          placeholderTextColor={tones.secondaryText}
          dataSet={answerInput}
          value={text}
          autoFocus={autoFocus}
          selectTextOnFocus={isProposed}
          editable={!disabled}
          onChangeText={next => onChangeText(id, next)}
          onEnter={() => onLeave(id)}
          onFocus={onFocus}
          onBlur={onBlur}
          style={styles.text}
        />
      </View>
      {onSelect && (
        <CorrectMark
          letter={letter}
          isCorrect={is_correct}
          disabled={disabled}
          onPress={() => onSelect(id)}
        />
      )}
      {onRemove && isRecent && (
        <View onFocus={onFocus} onBlur={onBlur} style={[styles.delete, !isFocused && styles.left]}>
          <DeleteButton
            width={DELETE}
            height={DELETE}
            accessibilityLabel={t('addQuestion.deleteAnswer', { letter })}
            disabled={disabled}
            onPress={() => onRemove(id)}
          />
        </View>
      )}
    </View>
  );
});

const DELETE = 32;

const answerInput = { cy: 'answer-input' };

/** A tap on a button takes the focus from the field first: the button has to last as long. */
const GRACE_MS = 300;

/** Whether a row has the focus, or had it a moment ago. */
function useRecentFocus() {
  const [isFocused, setIsFocused] = useState(false);
  const [isRecent, setIsRecent] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    isFocused,
    isRecent,
    onFocus() {
      clearTimeout(timer.current);
      setIsFocused(true);
      setIsRecent(true);
    },
    onBlur() {
      clearTimeout(timer.current);
      setIsFocused(false);
      timer.current = setTimeout(() => setIsRecent(false), GRACE_MS);
    },
  };
}

interface AnswerHandleProps {
  letter: string;
  /** Its text. */
  answer: string;
  index: number;
  count: number;
  onMove: (steps: Steps) => void;
}

/** The letter of an answer. Dragging it, or the arrow keys on it, move the answer. */
function AnswerHandle({ letter, answer, ...place }: AnswerHandleProps) {
  const { t } = useTranslation();
  const label = t('addQuestion.moveAnswer', { letter });
  const name = answer || t('addQuestion.answer', { letter });

  return (
    <Sortable.Handle style={styles.handle}>
      <View {...movable({ label, name, ...place })} style={styles.grip}>
        <GripVertical size={16} color={tones.secondaryText} />
        <Text style={styles.letter}>{letter}</Text>
      </View>
    </Sortable.Handle>
  );
}

const grab = (inBrowser ? { cursor: 'grab' } : undefined) as ViewStyle | undefined;

interface CorrectMarkProps {
  /** Of the answer. */
  letter: string;
  isCorrect: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Says that an answer is the right one; only one of a question can be. */
function CorrectMark({ letter, isCorrect, disabled, onPress }: CorrectMarkProps) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityLabel={t('addQuestion.answerIsCorrect', { letter })}
      aria-checked={isCorrect}
      disabled={disabled}
      dataSet={answerCheckbox}
      onPress={onPress}
      style={styles.mark}
    >
      <View style={[styles.circle, isCorrect && styles.chosen]}>
        {isCorrect && <Check size={14} strokeWidth={3.5} color={colors.white} />}
      </View>
      {isCorrect && (
        <Text numberOfLines={1} style={styles.word}>
          {t('addQuestion.correct')}
        </Text>
      )}
    </Touchable>
  );
}

const answerCheckbox = { cy: 'answer-checkbox' };

const styles = StyleSheet.create({
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 56,
    paddingEnd: 4,
    borderWidth: 1.5,
    borderRadius: radii.card,
  },
  field: { flex: 1, minWidth: 0 },
  text: {
    // Part of the field: a finger reaches it all over the row.
    paddingVertical: 15,
    paddingEnd: 8,
    color: colors.darkPrimary,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
    lineHeight: 1.35 * fontSizes.s17,
  },
  delete: { position: 'absolute', top: -DELETE / 2 + 2, end: -DELETE / 2 + 6 },
  // Unseen, but a tap that took the focus from the field still counts.
  left: { opacity: 0 },
  handle: { alignSelf: 'stretch' },
  grip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingStart: 8,
    paddingEnd: 10,
    borderRadius: radii.small,
    ...grab,
  },
  letter: {
    minWidth: fontSizes.s16,

    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
  mark: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    width: 60,
    gap: 3,
    borderRadius: radii.small,
  },
  circle: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    borderWidth: 1.5,
    borderColor: tones.secondaryText,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  word: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s12 },
});
