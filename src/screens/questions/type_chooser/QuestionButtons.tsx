import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { questionForms, questionTypes } from '../question_form/questionForms';

interface Props {
  onChoose: (type: EQuestionType) => void;
  /** Can't be chosen again. */
  selectedQuestionType?: EQuestionType;
  /** The AI's words would not take the place of the creator's own. */
  isWritten?: boolean;
}

export function QuestionButtons({ onChoose, selectedQuestionType, isWritten = false }: Props) {
  const { t } = useTranslation();
  const suggestions = useSelector(questionSuggestionSelector);
  return questionTypes.map(type => {
    const { name, description, Icon, dataSet, suggestion } = questionForms[type];
    return (
      <ShadowedButton
        key={type}
        renderIcon={() => <Icon />}
        title={t(name)}
        description={t(description)}
        withAISuggestions={Boolean(!isWritten && suggestion && suggestions?.[suggestion])}
        disabled={type === selectedQuestionType}
        dataSet={dataSet}
        onPress={() => onChoose(type)}
      />
    );
  });
}
