import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { isRecord, queryOf } from '../server/input';

/** The video that the timeline editor made, by its id or by what it is used in. */
export const timelineVideoRoutes: RegisterRoutes = (app, { store }) => {
  app.get('/api/common_services/content/video', async request => {
    const user = signedInUser(request, store);
    const { id, ...query } = queryOf(request);
    const use = readUse(query);
    const video = store.videos.all().findLast(each => {
      const isOwn = user.memberships.some(({ organization }) => organization === each.orgId);
      if (!isOwn) return false;
      if (id) return each.id === id;
      const uses = Array.isArray(each.usedIn) ? each.usedIn : [];
      return uses.some(({ type, id: item }) => type === use.type && String(item) === use.id);
    });
    return { video: video ?? null };
  });
};

/** Comes as "usedIn[type]=..&usedIn[id]=.." or as JSON. */
function readUse(query: Record<string, string>) {
  const { 'usedIn[type]': type, 'usedIn[id]': id, usedIn = '{}' } = query;
  if (type) return { type, id };
  try {
    const parsed: unknown = JSON.parse(usedIn);
    return isRecord(parsed) ? { type: parsed.type, id: String(parsed.id) } : {};
  } catch {
    return {};
  }
}
