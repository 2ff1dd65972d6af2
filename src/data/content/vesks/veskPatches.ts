import { put, select } from 'typed-redux-saga';
import { setVeskCover, setVeskCoverFromUrl } from '@/data/content/open_vesk/createVeskActions';
import { createVeskSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { recordChanges } from '@/data/content/saving/recordChanges';
import { indexVesks, updateFeedVesk } from './veskActions';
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
    const { id, cover, linked_cover_url } = vesk;
    yield* put(updateFeedVesk({ veskId: id, vesk }));
    // The search reads the name from the server.
    if ('subject' in changes) yield* put(indexVesks({ veskIds: [id] }));
    if (!(yield* select(isSelectedVeskSelector(id)))) return;
    const shown = yield* select(createVeskSelector);
    if (linked_cover_url === shown.linked_cover_url) return;
    yield* put(
      cover ? setVeskCover(cover, linked_cover_url) : setVeskCoverFromUrl(linked_cover_url),
    );
  },
});
