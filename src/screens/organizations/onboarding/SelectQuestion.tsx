import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  EQuestionAnswerType,
  EQuestionType,
  type QuestionnaireAnswer,
  type QuestionnaireQuestion,
} from '@/data/accounts/questionnaire/questionnaireRecords';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Exits } from '@/ui/overlays/Exits';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { OptionTile } from './OptionTile';
import type { QuestionProps } from './questionProps';

/** One option answers at once; several, or a typed text, with the main button. */
export function SelectQuestion({
  question,
  answer,
  isFinalQuestion,
  onQuestionAnswer,
}: QuestionProps) {
  const { t } = useTranslation();
  const isMultiSelect = question.type === EQuestionType.MULTI_SELECT;
  const { isCustom, switchMode, selection, toggle, customText, setCustomText } = useSelection(
    question,
    answer,
  );

  const choose = (id: string) =>
    isMultiSelect ? toggle(id) : onQuestionAnswer(id, EQuestionAnswerType.string);
  const submit = () =>
    isCustom
      ? onQuestionAnswer(customText, EQuestionAnswerType.string)
      : onQuestionAnswer(selection, EQuestionAnswerType.array);

  return (
    <>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        {isCustom ? (
          <>
            <Exits onLeave={switchMode} />
            <TextInput value={customText} onChange={setCustomText} onEnterPress={submit} />
          </>
        ) : (
          <>
            {isMultiSelect && (
              <Text style={styles.subtitle}>{t('questionnaires.multiSelectDescription')}</Text>
            )}
            <View style={styles.options}>
              {question.options?.map(option => (
                <OptionTile
                  key={option.id}
                  option={option}
                  isMultiSelect={isMultiSelect}
                  isSelected={selection.includes(option.id)}
                  onPress={() => choose(option.id)}
                />
              ))}
            </View>
          </>
        )}
      </ScrollView>
      {(isMultiSelect || question.allowCustomValue) && (
        <View style={styles.footer}>
          {question.allowCustomValue && (
            <GenericButton
              content={t(isCustom ? 'common.back' : 'common.other')}
              onPress={switchMode}
              look="quiet"
              color={colors.primaryBlue}
            />
          )}
          {(isMultiSelect || isCustom) && (
            <GenericButton
              content={t(isFinalQuestion ? 'common.done' : 'common.Continue')}
              onPress={submit}
              style={styles.main}
            />
          )}
        </View>
      )}
    </>
  );
}

/** The stored answer as options or as a typed text; a text needs a question that takes one. */
function readAnswer(question: QuestionnaireQuestion, answer?: QuestionnaireAnswer) {
  const value = answer?.value;
  if (Array.isArray(value)) return { selection: value, customText: '', isCustom: false };
  if (typeof value !== 'string' || !value) {
    return { selection: [], customText: '', isCustom: false };
  }
  const isOption = question.options?.some(({ id }) => id === value) ?? false;
  if (isOption) return { selection: [value], customText: '', isCustom: false };
  return { selection: [], customText: value, isCustom: question.allowCustomValue === true };
}

/** What is chosen or typed before it is given as the answer. */
function useSelection(question: QuestionnaireQuestion, answer?: QuestionnaireAnswer) {
  const [initial] = useState(() => readAnswer(question, answer));
  const [isCustom, setIsCustom] = useState(initial.isCustom);
  const [selection, setSelection] = useState(initial.selection);
  const [customText, setCustomText] = useState(initial.customText);
  const toggle = (id: string) =>
    setSelection(chosen =>
      chosen.includes(id) ? chosen.filter(each => each !== id) : [...chosen, id],
    );
  const switchMode = () => setIsCustom(!isCustom);
  return { isCustom, switchMode, selection, toggle, customText, setCustomText };
}

interface Props {
  value: string;
  onChange: (text: string) => void;
  onEnterPress?: () => void;
}

/** For an answer that is not among the options. */
function TextInput({ value, onChange, onEnterPress }: Props) {
  const { t } = useTranslation();
  return (
    <Input
      autoFocus
      accessibilityLabel={t('questionnaires.ownAnswer')}
      placeholder={t('questionnaires.ownAnswer')}
      placeholderTextColor={colors.gray9}
      value={value}
      onChangeText={onChange}
      onSubmitEditing={onEnterPress}
      style={styles.field}
    />
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  // Room for the tiles' shadows.
  content: { alignItems: 'center', paddingTop: 8, paddingBottom: 24 },
  subtitle: {
    marginBottom: 20,
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    maxWidth: 760,
  },
  footer: {
    flexDirection: 'row',
    gap: 12,
    marginTop: 'auto',
    paddingBottom: 16,
    paddingHorizontal: 12,
  },
  main: { marginStart: 'auto' },
  field: {
    width: calcWidth(300),
    maxWidth: '100%',
    height: calcWidth(60),
    paddingHorizontal: 24,
    borderWidth: 2,
    borderColor: colors.primaryBlue,
    borderRadius: 30,
    fontSize: fontSizes.s16,
  },
});
