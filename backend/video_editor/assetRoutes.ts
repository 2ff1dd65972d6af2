import { nanoid } from 'nanoid';
import { requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, oneOf, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { bodyUser } from './bodyUser';
import type { StoredAsset } from './videoRecords';

const PATH = '/api/common_services/cloud_asset';
const PER_PAGE = 20;
const fileTypes = { image: 'image', video: 'video', audio: 'audio', gif: 'gif' } as const;

/** The media that timeline videos are made of. */
export const assetRoutes: RegisterRoutes = (app, { store }) => {
  app.post(PATH, async request => {
    const { cloudAsset } = bodyOf(request);
    if (!isRecord(cloudAsset)) throw new Refusal(400, 'Send the "cloudAsset" to register.');
    const { orgId, fileType, storage } = cloudAsset;
    const user = bodyUser(request, store);
    requireCreator(user, wholeNumber(orgId, 'orgId'));
    oneOf(fileType, fileTypes, 'fileType');
    if (!isRecord(storage)) throw new Refusal(400, '"storage" has to say where the file lies.');
    textOf(storage.url, 'storage.url');
    const id = nanoid(12);
    const asset = { ...cloudAsset, id, creatorId: user.id } as unknown as StoredAsset;
    return { cloudAsset: store.cloudAssets.put(id, asset) };
  });

  app.get(PATH, async request => {
    const user = signedInUser(request, store);
    const cloudAsset = store.cloudAssets.get(queryOf(request).id);
    if (!cloudAsset) throw new Refusal(404, 'There is no such asset.');
    requireMember(user, cloudAsset.orgId);
    return { cloudAsset };
  });

  app.post(`${PATH}/search`, async request => {
    const { filters, page: asked = 0 } = bodyOf(request);
    const { orgId, fileType } = isRecord(filters) ? filters : bodyOf(request);
    const organization = wholeNumber(orgId, 'orgId');
    requireMember(bodyUser(request, store), organization);
    const page = wholeNumber(asked, 'page');
    const found = store.cloudAssets
      .all()
      .filter(each => each.orgId === organization && (!fileType || each.fileType === fileType))
      .reverse();
    return {
      results: found
        .slice(page * PER_PAGE, (page + 1) * PER_PAGE)
        .map(cloudAsset => ({ cloudAsset })),
      page,
      totalPages: Math.ceil(found.length / PER_PAGE),
    };
  });
};
