import { call, put, select, takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { setVeskName, updateVeskSettings } from '@/data/content/open_vesk/createVeskActions';
import { veskNameSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';
import { type Cover, uploadCover } from '@/data/content/item_tasks/uploadCover';
import { indexVesks } from '@/data/content/vesks/veskActions';
import { changeCoverOfVesk } from '@/data/content/vesks/veskCoverSagas';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { uploadImageByUrl } from '@/data/uploads/uploadImageByUrl';
import { showAndSave } from './showAndSave';
import * as changes from './veskChanges';

export function* veskChangesSagaWatcher() {
  yield* takeEvery(changes.renameVesk, untilSignOut(reported('renameVeskSaga', renameVeskSaga)));
  yield* takeEvery(
    changes.changeVeskSettings,
    untilSignOut(reported('changeVeskSettingsSaga', changeVeskSettingsSaga)),
  );
  yield* takeEvery(
    changes.changeVeskCover,
    untilSignOut(reported('changeVeskCoverSaga', changeVeskCoverSaga)),
  );
}

const changeName = showAndSave('renameVeskSaga', function* showName({ subject }: Named) {
  // The same name again would take away the mark that it came from the AI.
  if ((yield* select(veskNameSelector)) !== subject) yield* put(setVeskName(subject));
});

interface Named {
  subject: string;
}

function* renameVeskSaga({ payload: { subject, from } }: ReturnType<typeof changes.renameVesk>) {
  const vesk_id = yield* select(selectedVeskIdSelector);
  if (!vesk_id) return;
  yield* put(trackEvent({ event: 'rename_vesk', props: { vesk_id, from } }));
  // The search reads the name from the server.
  if (yield* call(changeName, vesk_id, { subject })) {
    yield* put(indexVesks({ veskIds: [vesk_id] }));
  }
}

const changeSettings = showAndSave(
  'changeVeskSettingsSaga',
  function* showSettings(settings: Partial<VeskSettingsRecord>) {
    yield* put(updateVeskSettings(settings));
  },
);

function* changeVeskSettingsSaga({ payload }: ReturnType<typeof changes.changeVeskSettings>) {
  const veskId = yield* select(selectedVeskIdSelector);
  if (veskId) yield* call(changeSettings, veskId, payload);
}

function* changeVeskCoverSaga({
  payload: { picture, screen },
}: ReturnType<typeof changes.changeVeskCover>) {
  const veskId = yield* select(selectedVeskIdSelector);
  if (!veskId) return;
  const step = 'url' in picture ? 'handleSearchOnlineSelect' : 'onMediaSelected';
  yield* call(changeCoverOfVesk, `${screen}.${step}`, veskId, () => storePicture(picture));
}

type Picture = ReturnType<typeof changes.changeVeskCover>['payload']['picture'];

/** Learners get every cover from the server, stock photos as well. */
async function storePicture(picture: Picture): Promise<Cover> {
  if (!('url' in picture)) return uploadCover(picture);
  const stored = await uploadImageByUrl(picture);
  if (!stored?.image_url) throw new Error('The stock photo could not be stored');
  return { cover: null, linked_cover_url: stored.image_url };
}
