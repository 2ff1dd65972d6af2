import { screenInFront } from '@/core/navigation/screenInFront';
import { i18n } from '@/core/texts/i18n';
import { saveIntroEnhancementsChanges } from '@/data/content/open_vesk/createVeskActions';
import { savesOf, thingOf } from '@/data/content/saving/keptSaves';
import {
  refusedSectionsSelector,
  unsavedVeskPartsSelector,
  writtenParts,
} from '@/data/content/open_vesk/unsavedVeskParts';
import { isQuestionWritten, lacksRightAnswer } from '@/data/content/question/isQuestionWritten';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { showAlert } from '@/platform/alert/showAlert';
import type { AppStore } from '@/root/store/createAppStore';

type Store = Pick<AppStore, 'dispatch' | 'getState' | 'subscribe'>;

/** Learners see what the server has: what is complete is saved first, and what isn't is asked about. */
export async function saveFirst(store: Store, goOn: () => void) {
  const { dispatch, getState } = store;
  const veskId = selectedVeskIdSelector(getState());
  const getSaves = () => savesOf(thingOf('vesk', veskId))(getState());
  const unsaved = unsavedVeskPartsSelector(getState());
  if (unsaved.length === 0 && getSaves().length === 0) {
    goOn();
    return;
  }

  const isStillInFront = screenInFront();
  for (const { again, failure, parts } of getSaves()) {
    if (failure && !parts.some(part => unsaved.includes(part))) dispatch(again);
  }
  const question = veskQuestionSelector(getState());
  const isComplete = isQuestionWritten(question) && !lacksRightAnswer(question);
  for (const { part, save } of Object.values(writtenParts)) {
    if (unsaved.includes(part) && (part !== 'question' || isComplete)) dispatch(save({ veskId }));
  }
  if (unsaved.includes('enhancements')) dispatch(saveIntroEnhancementsChanges());

  await new Promise<void>(resolve => {
    const look = () => {
      if (getSaves().some(({ failure }) => !failure)) return;
      stop();
      resolve();
    };
    const stop = store.subscribe(look);
    look();
  });
  if (!isStillInFront()) return;
  const left = [...unsavedVeskPartsSelector(getState()), ...refusedSectionsSelector(getState())];
  if (left.length === 0) {
    goOn();
    return;
  }
  const names = [...new Set(left)].map(part => i18n.t(`unsavedWork.parts.${part}`)).join(', ');
  showAlert({
    title: i18n.t('unsavedWork.notShown.title'),
    message: i18n.t('unsavedWork.notShown.message', { names }),
    buttons: [
      { text: i18n.t('unsavedWork.stay') },
      { text: i18n.t('unsavedWork.notShown.goOn'), onPress: goOn },
    ],
  });
}
