import { ESectionType, veskParts } from '@/data/content/records/veskRecords';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf } from '../server/input';
import { startVersions } from '../processing/tasks';
import { editable } from './access';
import { readers, sectionOf, withSection } from './veskSections';
import { withMedia } from './veskView';

/** Each section of a vesk is saved and deleted by itself. */
export const sectionRoutes: RegisterRoutes = (app, { store }) => {
  for (const type of veskParts) {
    app.post(`/api/vesks/:id/${type}/`, async request => {
      const vesk = editable('vesk', request, store);
      const user = signedInUser(request, store);
      const section = readers[type](bodyOf(request), sectionOf(vesk, type), user, store);
      if (section.type === ESectionType.INTRO && section.task_id) {
        startVersions(section.task_id, store);
      }
      store.vesks.change(vesk.id, { vesk_sections: withSection(vesk, section) });
      return withMedia(section, store);
    });

    app.delete(`/api/vesks/:id/${type}/`, async (request, reply) => {
      const vesk = editable('vesk', request, store);
      const vesk_sections = vesk.vesk_sections.filter(section => section.type !== type);
      store.vesks.change(vesk.id, { vesk_sections });
      return reply.status(204).send();
    });
  }
};
