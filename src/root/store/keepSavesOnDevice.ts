import { AppState } from 'react-native';
import { getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { chosenSelector, keptChoices } from '@/data/content/intro/enhancementSaveSagas';
import { inQuizSelector } from '@/data/content/open_playlist/inQuiz';
import { playlistDraftSelector } from '@/data/content/open_playlist/unsavedPlaylistParts';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { type KeptSave, type KeptSaves, saveBegun } from '@/data/content/saving/keptSaves';
import { sectionAtTap } from '@/data/content/saving/sectionSaves';
import {
  areChoicesUnsavedSelector,
  unsavedWrittenParts,
} from '@/data/content/open_vesk/unsavedVeskParts';
import { withArrivedPictures } from '@/data/content/question/questionPicture';
import { veskQuestionSelector } from '@/data/content/question/veskQuestionSelectors';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import type { AppStore } from './createAppStore';
import type { RootState } from './rootReducer';

const keyOf = (userId: number) => `keptSaves ${userId}`;

/**
 * A phone ends apps unasked, and no page asks before. So what isn't saved lies on the device, too: the
 * next start offers it as what the server has refused.
 */
export function keepSavesOnDevice({ dispatch, getState, subscribe }: AppStore) {
  let userId: number | undefined;
  let stored: KeptSaves = {};
  /** Only typed so far, while the app is out of sight. */
  let drafts: KeptSave[] = [];

  async function restore(id: number) {
    const text = await deviceStorage.getItem(keyOf(id)).catch(() => null);
    const saves = Object.values(JSON.parse(text ?? '[]') as KeptSave[]);
    // Whether what was on its way has arrived is not known.
    saves.forEach(save => dispatch(saveBegun({ failure: 'unknown', ...save })));
  }
  function write() {
    if (!userId) return;
    const text = JSON.stringify([...Object.values(stored), ...drafts], withArrivedPictures);
    void deviceStorage.setItem(keyOf(userId), text).catch(() => undefined);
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
    } else if (keptSaves !== stored) {
      stored = keptSaves;
      write();
    }
  });

  AppState.addEventListener('change', appState => {
    const now = appState === 'active' ? [] : getDrafts(getState());
    if (now.length + drafts.length === 0) return;
    drafts = now;
    write();
  });
}

/** Each as the save that its maker would have made of it. */
function getDrafts(state: RootState): KeptSave[] {
  const veskId = selectedVeskIdSelector(state);
  const inQuiz = veskQuestionSelector(state).isQuiz
    ? inQuizSelector(EPlaylistSection.BODY)(state)
    : undefined;
  const chosen = areChoicesUnsavedSelector(state) && chosenSelector(state);
  const drafts = [
    ...unsavedWrittenParts(state).map(written =>
      sectionAtTap(written, written.save({ veskId, inQuiz }), written.stateOf)(state).keep(),
    ),
    chosen && keptChoices(chosen),
    playlistDraftSelector(state),
  ];
  // The editors still hold what was left for good.
  const unsaved = getUnsavedParts();
  return drafts.flatMap(draft =>
    draft && draft.parts.some(part => unsaved.includes(part))
      ? { ...draft, isUnfinished: true }
      : [],
  );
}
