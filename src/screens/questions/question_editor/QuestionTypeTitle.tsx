import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { questionForms } from '../question_form/questionForms';

interface Props {
  type: EQuestionType;
  disabled: boolean;
  onPress: () => void;
}

/** The title of the editor: names the question's type and changes it. */
export function QuestionTypeTitle({ type, disabled, onPress }: Props) {
  const { t } = useTranslation();
  const name = t(questionForms[type].name);
  return (
    <Touchable
      accessibilityLabel={t('addQuestion.changeType', { name })}
      dataSet={{ cy: 'question-type-btn' }}
      disabled={disabled}
      onPress={onPress}
      style={styles.title}
    >
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <ChevronDown size={20} strokeWidth={2.25} color={colors.primaryBlue} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: radii.pill,
  },
  name: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
});
