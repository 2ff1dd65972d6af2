import type { FastifyRequest } from 'fastify';
import { nanoid } from 'nanoid';
import { membershipOf, requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { Store } from '../store/Store';
import { bodyUser } from './bodyUser';
import { configOf, type StoredVideo } from './videoRecords';

const PER_PAGE = 9;
const PATH = '/api/common_services/content/video';

/** The compositions of the timeline editor. */
export const videoRoutes: RegisterRoutes = (app, { store }) => {
  app.post(`${PATH}/search`, async request => {
    const { filters, page: asked = 0 } = bodyOf(request);
    const { orgId, isDraft } = isRecord(filters) ? filters : {};
    const organization = wholeNumber(orgId, 'filters.orgId');
    requireMember(bodyUser(request, store), organization);
    const page = wholeNumber(asked, 'page');
    const found = lastChangedFirst(store).filter(
      video => video.orgId === organization && (isDraft === undefined || video.isDraft === isDraft),
    );
    return {
      results: found.slice(page * PER_PAGE, (page + 1) * PER_PAGE).map(video => ({ video })),
      page,
      totalPages: Math.ceil(found.length / PER_PAGE),
    };
  });

  app.get(PATH, async request => {
    const user = signedInUser(request, store);
    const { id, ...query } = queryOf(request);
    const use = readUse(query);
    const video = lastChangedFirst(store).find(each => {
      if (!membershipOf(user, each.orgId)) return false;
      if (id) return each.id === id;
      return each.usedIn.some(({ type, id: item }) => type === use.type && String(item) === use.id);
    });
    return { video: video ?? null };
  });

  app.post(PATH, async request => {
    const { video } = bodyOf(request);
    if (!isRecord(video)) throw new Refusal(400, 'Send the "video" to create.');
    const orgId = wholeNumber(video.orgId, 'orgId');
    const user = bodyUser(request, store);
    requireCreator(user, orgId);
    const id = nanoid(12);
    const made = { ...video, ...changesOf(video), id, orgId, creatorId: user.id };
    return { video: store.videos.put(id, { ...made, updateDate: new Date().toISOString() }) };
  });

  app.patch(PATH, async request => {
    const { filters, update } = bodyOf(request);
    const video = videoOf(request, isRecord(filters) ? filters.id : undefined, store);
    if (!isRecord(update)) throw new Refusal(400, 'Send the "update" to make.');
    const changes = changesOf({ ...video, ...update });
    // Two saves within the same millisecond still have an order.
    const updateDate = new Date(Math.max(Date.now(), Date.parse(video.updateDate) + 1));
    store.videos.change(video.id, { ...changes, updateDate: updateDate.toISOString() });
    return {};
  });
};

function videoOf(request: FastifyRequest, id: unknown, store: Store) {
  const user = bodyUser(request, store);
  const video = store.videos.get(textOf(id, 'filters.id'));
  if (!video) throw new Refusal(404, 'There is no such video.');
  requireCreator(user, video.orgId);
  return video;
}

const changesOf = ({ config, assetIds, usedIn, isDraft }: Record<string, unknown>) => ({
  config: configOf(config),
  assetIds: listOf(assetIds, 'assetIds') as StoredVideo['assetIds'],
  usedIn: listOf(usedIn, 'usedIn') as StoredVideo['usedIn'],
  isDraft: isDraft !== false,
});

function listOf(value: unknown, name: string) {
  if (!Array.isArray(value)) throw new Refusal(400, `"${name}" has to be a list.`);
  return value as unknown[];
}

const lastChangedFirst = (store: Store) =>
  store.videos
    .all()
    .reverse()
    .sort((a, b) => b.updateDate.localeCompare(a.updateDate));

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
