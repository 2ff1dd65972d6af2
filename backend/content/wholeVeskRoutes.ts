import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, wholeNumber } from '../server/input';
import { startVersions } from '../processing/tasks';
import { findEditable } from './access';
import type { StoredVesk } from './contentRecords';
import { newVesk } from './newVesk';
import { writableVeskFields } from './veskFields';
import { readSections } from './veskSections';
import { asVeskRecord, introTaskOf } from './veskView';

/** The vesks of a quiz are saved whole, with all their sections. */
export const wholeVeskRoutes: RegisterRoutes = (app, { store }) => {
  app.post('/api/create_or_update_vesk/', async request => {
    const sent = bodyOf(request);
    const user = signedInUser(request, store);
    let before: Readonly<StoredVesk> | undefined;
    if (sent.id !== undefined && sent.id !== null) {
      before = findEditable('vesk', wholeNumber(sent.id, 'id'), request, store).record;
    }
    const vesk: StoredVesk = {
      ...(before ?? {
        ...newVesk(wholeNumber(sent.organization, 'organization'), user, store),
        isHidden: true,
      }),
      ...writableVeskFields(sent, user, store),
      vesk_sections: readSections(sent.vesk_sections, before, user, store),
    };
    const task = introTaskOf(vesk);
    if (task) startVersions(task, store);
    store.vesks.put(vesk.id, vesk);
    return { ...asVeskRecord(vesk, store), vesk: vesk.vesk_preview };
  });
};
