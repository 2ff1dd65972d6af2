import { beforeEach, expect, jest, test } from '@jest/globals';
import { setIsNameSuggestionApplied } from '@/data/content/open_vesk/createVeskActions';
import { formatVeskFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { setVesks, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { showToast } from '@/ui/toasts/showToast';
import { changeVeskSettings, renameVesk } from './veskChanges';
import { veskChangesSagaWatcher } from './veskChangesSagaWatcher';

jest.mock('@/ui/toasts/showToast');

const VESK = 50;
const OTHER = 51;

const on = withCreator(veskSagaWatcher, veskChangesSagaWatcher);
const { dispatch, state, sent, quiet } = on;

const open = (id: number, subject: string) => {
  const selectedVesk = { ...on.addVesk(id, { subject }), no_sections: true };
  dispatch(setVesks([selectedVesk]));
  dispatch(setVeskToEdit({ ...formatVeskFromServer(selectedVesk), selectedVesk }));
};
/** The server refuses one change, after so many that it takes. */
const refuse = (skip = 0) =>
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/*/', skip, times: 1, status: 500 });
const rename = (subject: string) => dispatch(renameVesk({ subject, from: 'edit_main' }));
const names = () => [state().createVesk.veskName, state().vesk.vesksMap[VESK].subject];

beforeEach(() => open(VESK, 'Fire drill'));

test('of several names the last one stays, or what the server has of it', async () => {
  refuse();
  rename('One');
  rename('Two');
  expect(names()).toEqual(['Two', 'Two']);
  await quiet();
  expect(names()).toEqual(['Two', 'Two']);
  expect(on.backend.store.vesks.get(VESK)?.subject).toBe('Two');

  refuse(1);
  rename('Three');
  rename('Four');
  await quiet();
  expect(names()).toEqual(['Three', 'Three']);
  expect(showToast).toHaveBeenCalledTimes(2);
  expect(sent('POST', /knowledge/)).toHaveLength(2);
});

test('a refused change leaves the vesk alone that was opened meanwhile', async () => {
  refuse();
  rename('Never stored');
  dispatch(changeVeskSettings({ is_private: true }));
  open(OTHER, 'Returns');
  await quiet();
  expect(names()).toEqual(['Returns', 'Fire drill']);
  expect(state().createVesk.veskSettings.is_private).toBe(false);
  expect(state().vesk.vesksMap[VESK].is_private).toBe(true);
});

test('the same name once more stays a name of the AI', async () => {
  dispatch(setIsNameSuggestionApplied(true));
  rename('Fire drill');
  await until(() => sent('POST', /knowledge/).length);
  expect(state().createVesk.isNameSuggestion).toBe(true);
});
