import { useMemo, useState } from 'react';
import { shallowEqual, useDispatch, useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import {
  selectLocale,
  setIntroEnhancementsChanges,
} from '@/data/content/open_vesk/createVeskActions';
import {
  createVeskSelector,
  introSubtitlesSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { EUploadStatus } from '@/data/content/records/veskRecords';
import type { RootState } from '@/root/store/rootReducer';
import { chooseSpeech, chooseSubtitles, readChoices } from './enhancementChoices';

const { INACTIVE, PROCESSING } = EIntroMediaProcessingStatus;

const isStageRunning =
  (stage: 'subtitles' | 'enhancements') =>
  ({ createVesk: { introMediaProcessingStatus: status } }: RootState) =>
    status.all === PROCESSING && (status[stage] === PROCESSING || status[stage] === INACTIVE);
const isMakingSubtitles = isStageRunning('subtitles');
const isMakingSpeech = isStageRunning('enhancements');

/** What the creator has chosen lies in the store, where the save finds it. */
export function useEnhancementChoices() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  /** The language that was chosen last and did not come. */
  const [missingLocale, setMissingLocale] = useState<string>();
  const choices = useSelector((state: RootState) => readChoices(state.createVesk), shallowEqual);
  const areSubtitlesLoading = useSelector(isMakingSubtitles);
  const isSpeechLoading = useSelector(isMakingSpeech);
  const areSubtitlesAvailable = useSelector(({ createVesk }: RootState) =>
    Boolean(
      createVesk.introSubtitles?.some(({ upload_status }) => upload_status === EUploadStatus.done),
    ),
  );
  const tracks = useSelector(introSubtitlesSelector);
  const readyLocales = useMemo(
    () =>
      tracks?.flatMap(({ locale, upload_status }) =>
        upload_status === EUploadStatus.done ? [locale] : [],
      ),
    [tracks],
  );
  const intro = () => createVeskSelector(store.getState());

  const switchSubtitles = () => {
    const is_on = !readChoices(intro()).isSubtitlesOn;
    dispatch(trackEvent({ event: 'toggle_subtitles', props: { is_on } }));
    dispatch(setIntroEnhancementsChanges(chooseSubtitles(intro(), { isSubtitlesOn: is_on })));
  };
  const switchSpeech = () => {
    const is_on = !readChoices(intro()).isSpeechOn;
    dispatch(trackEvent({ event: 'toggle_enhancements', props: { is_on } }));
    dispatch(setIntroEnhancementsChanges(chooseSpeech(intro(), is_on)));
  };

  /** Subtitles in a language that has none yet are ordered; it goes back when they don't come. */
  const chooseLocale = (locale: string) => {
    setMissingLocale(undefined);
    const before = readChoices(intro());
    const sourceLocale = before.subtitles?.locale;
    const { taskId, introEnhancements } = intro();
    const task = introEnhancements?.find(({ enabled }) => enabled)?.task_id ?? taskId;
    dispatch(setIntroEnhancementsChanges(chooseSubtitles(intro(), { locale })));
    if (!task) return;
    const onError = () => {
      // The creator may have chosen yet another one.
      if (readChoices(intro()).locale !== locale) return;
      setMissingLocale(locale);
      const { locale: last } = before;
      dispatch(setIntroEnhancementsChanges(chooseSubtitles(intro(), { locale: last })));
    };
    dispatch(selectLocale({ taskId: task, locale, sourceLocale, onError }));
  };

  return {
    ...choices,
    missingLocale,
    readyLocales,
    areSubtitlesAvailable,
    areSubtitlesLoading,
    isSpeechLoading,
    switchSubtitles,
    switchSpeech,
    chooseLocale,
  };
}
