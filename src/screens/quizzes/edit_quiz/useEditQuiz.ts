import { StackActions } from '@react-navigation/native';
import { useCallback, useEffect, useMemo } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { loadVeskHelperConfigs, trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { beginQuizQuestion } from '@/data/content/open_playlist/beginQuizQuestion';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  updatePlaylist,
  updateSelectedVesks,
  type SelectedVeskEntry,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { fetchQuizSettings, resetQuizSettings } from '@/data/content/playlists/playlistActions';
import type { RootState } from '@/root/store/rootReducer';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { SHORTEST_NAME } from '../name_quiz/nameLimits';
import { formatQuizIntro, getQuestions } from '@/data/content/open_playlist/quizEntries';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import type { Steps } from '@/ui/sorting/movable';
import { moved } from '@/ui/sorting/moved';

const { EditQuizStack, CreateQuizStack, HomeStack } = Routes;

/** The quiz in work, who may do what with it, and what can be done. */
export function useEditQuiz(navigation: VeskScreenNavigation) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const { selectedVesks, subject, editedPlaylist, editMode, isPosting } =
    useSelector(createPlaylistSelector);
  const user = useSelector(userSelector);
  const { content_admin: isAdmin = false, is_creator: isCreator = false } = useSelector(
    activeOrganizationSelector,
  );
  const questions = useMemo(() => getQuestions(selectedVesks), [selectedVesks]);
  const intro = formatQuizIntro(selectedVesks);
  const quiz_id = editedPlaylist?.id;
  const isOwner = Boolean(quiz_id && user && (user.id === editedPlaylist?.creator || isAdmin));
  const mayAdd = Boolean(
    quiz_id && (isAdmin || (isOwner && (editedPlaylist?.is_public || isCreator))),
  );

  useEffect(() => void dispatch(loadVeskHelperConfigs()), [dispatch]);

  const addQuestion = () => {
    if (!navigation.isFocused()) return;
    beginQuizQuestion(store);
    dispatch(trackEvent({ event: 'add_question_btn', props: { quiz_id } }));
    navigation.navigate(EditQuizStack.AddQuestion);
  };

  // A quiz without questions leads on to its first one, once for each time that it is empty.
  const startAdding = useEffectEvent(() => {
    if (quiz_id && editedPlaylist?.vesk_shares && questions.length === 0) addQuestion();
  });
  const questionIds = questions.map(({ id }) => id).join();
  useEffect(() => {
    // A screen that has just been opened is in front only when its stack knows of it.
    const timer = setTimeout(() => startAdding());
    return () => clearTimeout(timer);
  }, [quiz_id, questionIds]);

  const reorder = useCallback(
    (ordered: SelectedVeskEntry[]) => {
      const first = formatQuizIntro(createPlaylistSelector(store.getState()).selectedVesks);
      dispatch(updateSelectedVesks(first ? [first, ...ordered] : ordered));
    },
    [dispatch, store],
  );
  const move = useCallback(
    (veskId: number, steps: Steps) => {
      if (!isOwner) return;
      const before = getQuestions(createPlaylistSelector(store.getState()).selectedVesks);
      const ordered = moved(before, veskId, steps);
      if (ordered !== before) reorder(ordered);
    },
    [isOwner, reorder, store],
  );

  return {
    subject,
    intro,
    introImage: editedPlaylist?.linked_cover_url || intro?.cover_url,
    questions,
    isOwner,
    mayAdd,
    isSaving: !quiz_id && isPosting,
    isUnsaved: !quiz_id && !isPosting,
    canFinish: isOwner && subject.length >= SHORTEST_NAME,
    addQuestion,
    reorder,
    move,
    rename: () =>
      navigate(CreateQuizStack.StackName, {
        screen: CreateQuizStack.NameYourQuiz,
        params: { isEditMode: true },
      }),
    openSettings() {
      const props = { quiz_id, page_title: CreateQuizStack.QuizSettings };
      dispatch(trackEvent({ event: 'pageview', props }));
      dispatch(resetQuizSettings());
      if (quiz_id) dispatch(fetchQuizSettings(quiz_id));
      navigate(CreateQuizStack.StackName, { screen: CreateQuizStack.QuizSettings });
    },
    finish() {
      if (!navigation.isFocused()) return;
      dispatch(trackEvent({ event: 'save_quiz', props: { quiz_id } }));
      dispatch(updatePlaylist());
      if (editMode) navigate(HomeStack.StackName, { screen: HomeStack.Home });
      else navigation.dispatch(StackActions.replace(EditQuizStack.QuizCreated));
    },
  };
}
