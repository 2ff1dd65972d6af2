import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { questionSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { questionForms } from '../question_form/questionForms';
import { MultiChoiceIcon, OpenEndedIcon, SurveyIcon } from './questionTypeIcons';

interface Props {
  onChoose: (type: EQuestionType) => void;
  /** Can't be chosen again. */
  selectedQuestionType?: EQuestionType;
}

const options = [
  {
    type: EQuestionType.MULTI_CHOICE,
    title: 'addQuestion.multiChoice',
    description: 'addQuestion.multiChoiceDescription',
    Icon: MultiChoiceIcon,
    dataSet: { cy: 'QuestionButtons-multichoice-btn' },
  },
  {
    type: EQuestionType.OPEN_ENDED,
    title: 'addQuestion.openEnded',
    description: 'addQuestion.openEndedDescription',
    Icon: OpenEndedIcon,
    dataSet: { cy: 'QuestionButtons-open-ended-btn' },
  },
  {
    type: EQuestionType.SURVEY,
    title: 'addQuestion.survey',
    description: 'addQuestion.surveyDescription',
    Icon: SurveyIcon,
    dataSet: { cy: 'QuestionButtons-survey-btn' },
  },
];

export function QuestionButtons({ onChoose, selectedQuestionType }: Props) {
  const { t } = useTranslation();
  const suggestions = useSelector(questionSuggestionSelector);
  return options.map(({ type, title, description, Icon, dataSet }) => (
    <ShadowedButton
      key={type}
      renderIcon={() => <Icon />}
      title={t(title)}
      description={t(description)}
      withAISuggestions={Boolean(suggestions?.[questionForms[type].suggestion])}
      disabled={type === selectedQuestionType}
      dataSet={dataSet}
      onPress={() => onChoose(type)}
    />
  ));
}
