import { existsSync } from 'node:fs';
import { nanoid } from 'nanoid';
import { requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { ffmpegPath } from '../media/ffmpeg';
import { mediaTypeOf } from '../media/mediaTypeOf';
import { readVideoFile } from '../media/readVideoFile';
import type { RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, oneOf, queryOf, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import type { MediaFiles } from '../store/MediaFiles';
import { bodyUser } from './bodyUser';
import { assetFile } from './render/assetFile';
import type { StoredAsset } from './videoRecords';

const PATH = '/api/common_services/cloud_asset';
const PER_PAGE = 20;
const fileTypes = { image: 'image', video: 'video', audio: 'audio', gif: 'gif' } as const;

/** The media that timeline videos are made of. */
export const assetRoutes: RegisterRoutes = (app, { store, files }) => {
  app.post(PATH, async request => {
    const { cloudAsset } = bodyOf(request);
    if (!isRecord(cloudAsset)) throw new Refusal(400, 'Send the "cloudAsset" to register.');
    const { orgId, fileType, storage } = cloudAsset;
    const user = bodyUser(request, store);
    requireCreator(user, wholeNumber(orgId, 'orgId'));
    oneOf(fileType, fileTypes, 'fileType');
    if (!isRecord(storage)) throw new Refusal(400, '"storage" has to say where the file lies.');
    const file = await assetFile(textOf(storage.url, 'storage.url'), files).catch(() => undefined);
    if (file && existsSync(file) && (await mediaTypeOf(file)) === 'text/plain') {
      throw new Refusal(400, 'The file is a text, and can be neither seen nor heard.');
    }
    const id = nanoid(12);
    const asset = { ...cloudAsset, id, creatorId: user.id } as unknown as StoredAsset;
    const fileMeta = await completeMeta(asset, files);
    return { cloudAsset: store.cloudAssets.put(id, { ...asset, fileMeta }) };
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

/** A browser says nothing of the size of films that it can't decode. */
async function completeMeta({ fileType, fileMeta, storage }: StoredAsset, files: MediaFiles) {
  const isKnown = fileMeta?.duration && (fileType === 'audio' || fileMeta.width);
  if (isKnown || (fileType !== 'video' && fileType !== 'audio')) return fileMeta;
  const file = await assetFile(storage.url, files).catch(() => undefined);
  const found = file ? await readVideoFile(file) : {};
  const isRead = Boolean(file && existsSync(file) && ffmpegPath());
  if (isRead && fileType === 'video' && !('width' in found && found.width)) {
    throw new Refusal(400, 'The film is damaged.');
  }
  const given = Object.entries(fileMeta ?? {}).filter(([, value]) => value !== null);
  return {
    mimeType: null,
    width: null,
    height: null,
    duration: null,
    ...found,
    ...Object.fromEntries(given),
  };
}
