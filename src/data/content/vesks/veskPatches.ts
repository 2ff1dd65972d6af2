import { put, select } from 'typed-redux-saga';
import {
  setVeskCover,
  setVeskCoverFromUrl,
  setVeskName,
  updateVeskSettings,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { pickSettings } from '@/data/content/open_vesk/createVeskState';
import { recordChanges } from '@/data/content/saving/recordChanges';
import { indexVesks, updateFeedVesk, updateSelectedVesk } from './veskActions';
import { fetchVesk, updateVeskData } from './veskApi';
import { isSelectedVeskSelector, storedVeskSelector } from './veskSelectors';

/** Changes fields of a vesk itself, such as its name, its cover and its settings. */
export const veskPatches = recordChanges({
  kind: 'vesk',
  workflow: 'patchVesk',
  storedSelector: storedVeskSelector,
  fetch: fetchVesk,
  send: updateVeskData,
  *store(record, changes) {
    // Sections are saved apart from this, and the stored ones may be newer.
    const { vesk_sections: _, no_sections: __, ...vesk } = record;
    const { id, subject, cover, linked_cover_url } = vesk;
    yield* put(updateFeedVesk({ veskId: id, vesk }));
    // The search reads the name from the server.
    if ('subject' in changes) yield* put(indexVesks({ veskIds: [id] }));
    if (!(yield* select(isSelectedVeskSelector(id)))) return;
    yield* put(updateSelectedVesk(vesk));
    yield* put(updateVeskSettings(pickSettings(vesk)));
    const shown = yield* select(createVeskSelector);
    // The same name again would take away the mark that it came from the AI.
    if (subject !== shown.veskName) yield* put(setVeskName(subject));
    if (linked_cover_url === shown.linked_cover_url) return;
    yield* put(
      cover ? setVeskCover(cover, linked_cover_url) : setVeskCoverFromUrl(linked_cover_url),
    );
  },
});
