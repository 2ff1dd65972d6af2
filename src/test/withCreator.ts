import { beforeEach } from '@jest/globals';
import type { StoredPlaylist, StoredVesk } from '../../backend/content/contentRecords';
import { blankPlaylist } from '../../backend/content/newPlaylist';
import { blankVesk } from '../../backend/content/newVesk';
import { EQuestionType } from '@/data/content/records/veskRecords';
import { createAnswer } from '@/data/content/question/createAnswer';
import {
  setChoices,
  setQuestionContent,
  setQuestionType,
} from '@/data/content/question/veskQuestionSlice';
import { signInAs } from './signInAs';
import { until, withScenario } from './startTestApp';

export const ORGANIZATION = 12;

/** For a whole file of tests: each begins with a signed-in creator whose organization is empty. */
export function withCreator(...watchers: Array<() => Generator>) {
  const on = withScenario('empty', watchers);
  beforeEach(() => signInAs(on.app, on.backend));
  return Object.assign(on, {
    // On the server.
    addVesk(id: number, fields: Partial<StoredVesk> = {}) {
      const { store } = on.backend;
      const vesk = blankVesk(id, ORGANIZATION, store.users.get(101), store);
      return store.vesks.put(id, { ...vesk, ...fields });
    },
    addPlaylist(id: number, fields: Partial<StoredPlaylist> = {}) {
      const { store } = on.backend;
      const playlist = blankPlaylist(id, ORGANIZATION, store.users.get(101), store);
      return store.playlists.put(id, { ...playlist, ...fields });
    },
    /** How what is on its way to the server ends. */
    async saveEnds() {
      const kept = () => Object.values(on.state().keptSaves);
      await until(() => kept().every(({ failure }) => failure));
      return kept().length === 0 ? 'saved' : 'refused';
    },
    /** In the editor, with two answers. */
    writeQuestion(text = 'What do you do first?') {
      const answers = ['Call for help', 'Run'].map(choice => ({ ...createAnswer(), text: choice }));
      on.dispatch(setQuestionType(EQuestionType.MULTI_CHOICE));
      on.dispatch(setQuestionContent(text));
      on.dispatch(setChoices(answers));
    },
  });
}
