import isEqual from 'fast-deep-equal';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { veskQuestionSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { showAlert } from '@/platform/alert/showAlert';

interface Root {
  vesk: VeskState;
  veskQuestion: VeskQuestionState;
}

const wordsOf = ({ type, text, answers }: VeskQuestionState) => [
  type,
  text,
  answers.map(answer => [answer.text, answer.is_correct]),
];

/** Asks before another question takes over the answers that people have given to this one. */
export function useAnsweredWarning() {
  const { t } = useTranslation();
  const store = useStore<Root>();
  return (save: () => void) => {
    const vesk = selectedVeskSelector(store.getState());
    const saved = formatQuestionFromServer(sectionOf(vesk, ESectionType.QUESTION));
    const isSame = isEqual(wordsOf(saved), wordsOf(veskQuestionSelector(store.getState())));
    if (!saved.isCreated || isSame || !vesk?.answers) {
      save();
      return;
    }
    showAlert({
      title: t('addQuestion.answered.title'),
      message: t('addQuestion.answered.message'),
      buttons: [
        { text: t('common.cancel') },
        { text: t('addQuestion.answered.save'), onPress: save },
      ],
    });
  };
}
