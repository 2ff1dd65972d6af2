import { memo, type Ref, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useAnswerLetter } from '@/core/texts/useAnswerLetter';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import type { Steps } from '@/ui/sorting/movable';
import { GrowingInput } from '@/ui/text/GrowingInput';
import type { InputRef } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { AnswerHandle } from './AnswerHandle';
import { CorrectMark } from './CorrectMark';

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
});
