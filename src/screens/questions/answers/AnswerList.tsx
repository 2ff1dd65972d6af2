import { useCallback, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import type { AnswerChoice } from '@/data/content/records/veskRecords';
import type { Steps } from '@/ui/sorting/movable';
import type { InputRef } from '@/ui/text/Input';
import { VeskAnswerInput } from './VeskAnswerInput';

export interface AnswerActions {
  changeAnswer: (id: number, text: string) => void;
  addAnswer: () => void;
  deleteAnswer: (id: number) => void;
  selectCorrectAnswer: (id: number) => void;
  moveAnswer: (id: number, steps: Steps) => void;
  setAnswers: (answers: AnswerChoice[]) => void;
  answerAfter: (id: number) => AnswerChoice | undefined;
}

interface Props {
  answers: AnswerChoice[];
  actions: AnswerActions;
  /** Words of the AI: typing replaces them. */
  proposed: string[];
  color: string;
  hasCorrectAnswer: boolean;
  canAdd: boolean;
  canDelete: boolean;
  /** The field to write in next, if any. */
  firstField?: number;
  disabled: boolean;
  /** Scrolls while an answer is dragged near its edge. */
  scrollRef: AnimatedRef<Animated.ScrollView>;
}

/** The answers of the question being written, in an order that dragging changes. */
export function AnswerList({
  answers,
  actions,
  proposed,
  color,
  hasCorrectAnswer,
  canAdd,
  canDelete,
  firstField,
  disabled,
  scrollRef,
}: Props) {
  const fields = useRef(new Map<number, InputRef>());
  const keepField = useCallback((id: number, input: InputRef | null) => {
    if (input) fields.current.set(id, input);
    else fields.current.delete(id);
  }, []);
  const { t } = useTranslation();
  // One that was just added is written next.
  const [first] = useState(answers);
  const isNew = (answer: AnswerChoice) =>
    answer === answers.at(-1) && !answer.text && !first.some(({ id }) => id === answer.id);
  const remove = (id: number) => {
    const next = actions.answerAfter(id) ?? answers.at(-2);
    actions.deleteAnswer(id);
    if (next) fields.current.get(next.id)?.focus();
  };

  // Enter leads to the next answer, and from the last one to a new one.
  const leave = useCallback(
    (id: number) => {
      const next = actions.answerAfter(id);
      if (next) fields.current.get(next.id)?.focus();
      else if (canAdd) actions.addAnswer();
    },
    [actions, canAdd],
  );

  return (
    <View
      // No radio group: its arrow keys and single Tab stop would skip the fields between the marks.
      {...(hasCorrectAnswer && { role: 'group', 'aria-label': t('addQuestion.correctAnswer') })}
    >
      <Sortable.Grid
        columns={1}
        data={answers}
        keyExtractor={({ id }) => `draggable-item-${id}`}
        renderItem={({ item }) => (
          <VeskAnswerInput
            item={item}
            index={answers.indexOf(item)}
            count={answers.length}
            color={color}
            isProposed={proposed.includes(item.text)}
            autoFocus={item.id === firstField || isNew(item)}
            disabled={disabled}
            inputRef={keepField}
            onChangeText={actions.changeAnswer}
            onMove={actions.moveAnswer}
            onLeave={leave}
            onSelect={hasCorrectAnswer ? actions.selectCorrectAnswer : undefined}
            onRemove={canDelete ? remove : undefined}
          />
        )}
        rowGap={12}
        customHandle
        // Below an answer that grows there is room at once.
        itemsLayoutTransitionMode="reorder"
        sortEnabled={!disabled}
        dragActivationDelay={150}
        activeItemScale={1.03}
        inactiveItemOpacity={0.7}
        overDrag="vertical"
        overflow="visible"
        scrollableRef={scrollRef}
        onDragEnd={({ data, fromIndex, toIndex }) => {
          if (fromIndex !== toIndex) actions.setAnswers(data);
        }}
      />
    </View>
  );
}
