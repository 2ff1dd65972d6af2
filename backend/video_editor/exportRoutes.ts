import { existsSync } from 'node:fs';
import { nanoid } from 'nanoid';
import { requireCreator, requireMember } from '../accounts/rights';
import { signedInUser } from '../accounts/sessions';
import { runFfmpeg } from '../media/ffmpeg';
import { COLOURS } from '../media/filmColours';
import type { Backend, RegisterRoutes } from '../server/Backend';
import { bodyOf, isRecord, textOf, wholeNumber } from '../server/input';
import { Refusal } from '../server/Refusal';
import { storeObject } from '../uploads/storeObject';
import { bodyUser } from './bodyUser';
import { Jobs } from './Jobs';
import { assetFile } from './render/assetFile';
import { renderVideo } from './render/renderVideo';
import { configOf, type StoredExport } from './videoRecords';

const PATH = '/api/common_services/content/exported_video';

/** Timeline videos become films, which are then uploads like all others. */
export const exportRoutes: RegisterRoutes = (app, backend) => {
  const { store } = backend;
  const jobs = new Jobs(backend.timers);
  const start = (id: string) =>
    jobs.start(
      `export ${id}`,
      signal => exportVideo(id, backend, signal),
      () => {
        if (store.exportedVideos.get(id)) {
          store.exportedVideos.change(id, { exportStatus: 'FAILED' });
        }
      },
    );

  app.post(PATH, async request => {
    const { exportedVideo } = bodyOf(request);
    if (!isRecord(exportedVideo)) throw new Refusal(400, 'Send the "exportedVideo" to make.');
    const { orgId, config, storage } = exportedVideo;
    requireCreator(bodyUser(request, store), wholeNumber(orgId, 'orgId'));
    const upload = store.uploads.get(textOf(isRecord(storage) && storage.key, 'storage.key'));
    if (upload?.kind !== 'video') throw new Refusal(400, 'There is no slot for this film.');
    const id = nanoid(12);
    const record = { ...exportedVideo, config: configOf(config), id, exportStatus: 'PENDING' };
    store.exportedVideos.put(id, record as unknown as StoredExport);
    start(id);
    return { exportedVideo: store.exportedVideos.get(id) };
  });

  app.get<{ Params: { id: string } }>(`${PATH}/:id`, async request => {
    const user = signedInUser(request, store);
    const exportedVideo = store.exportedVideos.get(request.params.id);
    if (!exportedVideo) throw new Refusal(404, 'There is no such film.');
    requireMember(user, exportedVideo.orgId);
    if (exportedVideo.exportStatus === 'PENDING') start(exportedVideo.id);
    return { exportedVideo };
  });
};

/** Pictures have colours of another kind than films; ffmpeg takes them over rightly only by way of red, green, blue. */
const AS_PICTURE = `scale=in_color_matrix=${COLOURS},format=gbrp,scale=out_color_matrix=bt601:out_range=pc`;

async function exportVideo(id: string, backend: Backend, signal: AbortSignal) {
  const { store, files } = backend;
  const exported = store.exportedVideos.get(id);
  if (!exported) return;
  const { config, storage } = exported;
  const film = files.path(`${id}.mp4`);
  const fileOf = async (asset: string) => {
    const url = store.cloudAssets.get(asset)?.storage.url;
    const file = url && (await assetFile(url, files));
    // The editor shows nothing in its place, either.
    return file && existsSync(file) ? file : undefined;
  };
  await renderVideo(config, fileOf, film, signal);
  const still = `thumbnails/${id}.jpg`;
  files.write(still, '');
  const at = String(Math.min(0.5, config.duration / 2));
  const picture = ['-frames:v', '1', '-vf', AS_PICTURE, '-q:v', '3', files.path(still)];
  await runFfmpeg(['-ss', at, '-i', film, ...picture]);
  await storeObject(storage.key, film, backend);
  // The state may have been reset meanwhile.
  if (!store.exportedVideos.get(id)) return;
  const thumbnail = { url: files.address(still) };
  store.exportedVideos.change(id, { exportStatus: 'DONE', thumbnail });
}
