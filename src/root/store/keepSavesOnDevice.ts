import { AppState } from 'react-native';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import {
  editVeskQuestion,
  editVeskSummary,
  postOrUpdateQuizVeskRequest,
  saveIntroEnhancementsChanges,
} from '@/data/content/open_vesk/createVeskActions';
import {
  asLeftOver,
  isDraft,
  type KeptSaves,
  saveBegun,
  saveEnded,
} from '@/data/content/saving/keptSaves';
import {
  areChoicesUnsavedSelector,
  isQuestionUnsavedSelector,
  isSummaryUnsavedSelector,
} from '@/data/content/saving/unsavedVeskParts';
import { withArrivedPictures } from '@/data/content/vesk_question/questionPicture';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { playlistDraftSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { AppStore } from './createAppStore';

const keyOf = (userId: number) => `keptSaves ${userId}`;

/**
 * A phone ends apps unasked, and no page asks before. So what isn't saved lies on the device, too: the
 * next start offers it as what the server has refused.
 */
export function keepSavesOnDevice({ dispatch, getState, subscribe }: AppStore) {
  let userId: number | undefined;
  let stored: KeptSaves = {};

  async function restore(id: number) {
    const text = await deviceStorage.getItem(keyOf(id)).catch(() => null);
    const saves = Object.values(JSON.parse(text ?? '{}') as KeptSaves);
    saves.forEach(save => dispatch(saveBegun(asLeftOver(save))));
  }
  subscribe(() => {
    const { keptSaves } = getState();
    const id = userSelector(getState())?.id;
    if (id !== userId) {
      // A sign-out has given it all up.
      if (userId) void deviceStorage.removeItem(keyOf(userId)).catch(() => undefined);
      userId = id;
      stored = keptSaves;
      if (id) void restore(id);
    } else if (id && keptSaves !== stored) {
      stored = keptSaves;
      const text = JSON.stringify(keptSaves, withArrivedPictures);
      void deviceStorage.setItem(keyOf(id), text).catch(() => undefined);
    }
  });

  AppState.addEventListener('change', appState => {
    const state = getState();
    if (appState === 'active') {
      const drafts = Object.values(state.keptSaves).filter(isDraft);
      drafts.forEach(draft => dispatch(saveEnded(draft)));
      return;
    }
    const draft = { veskId: selectedVeskIdSelector(state), isDraft: true };
    const { isQuiz } = state.veskQuestion;
    if (isQuestionUnsavedSelector(state)) {
      const playlistSection = EPlaylistSection.BODY;
      const save = isQuiz
        ? postOrUpdateQuizVeskRequest({ playlistSection, isDraft: true })
        : editVeskQuestion(draft);
      dispatch(save);
    }
    if (isSummaryUnsavedSelector(state)) dispatch(editVeskSummary(draft));
    if (areChoicesUnsavedSelector(state)) dispatch(saveIntroEnhancementsChanges({ isDraft: true }));
    const playlist = playlistDraftSelector(state);
    if (playlist) dispatch(saveBegun(playlist));
  });
}
