import { demoOrganizations, demoUsers } from '../../scenarios/demoIds';
import { minutesAgo } from '../../scenarios/dates';
import type { Backend } from '../../server/Backend';
import { ESectionType, sectionOf } from '@/data/content/records/veskRecords';
import type { StoredExport } from '../videoRecords';
import { composeVideo } from './composeVideo';
import { addDemoAssets } from './demoAssets';
import { clinicVideos, type DemoVideo, quillfernVideos } from './demoVideos';

const { quillfern, clinics } = demoOrganizations;

export function fillDemoVideos(backend: Backend) {
  for (const [organization, creator, videos] of [
    [quillfern, demoUsers.ana, quillfernVideos],
    [clinics, demoUsers.noam, clinicVideos],
  ] as const) {
    addDemoAssets(organization, creator, backend);
    for (const video of videos) addDemoVideo(video, organization, creator, backend);
  }
}

function addDemoVideo(
  { id, age, vesk, ...video }: DemoVideo,
  orgId: number,
  creatorId: number,
  { store }: Backend,
) {
  const { config, assetIds } = composeVideo({ id, ...video }, orgId);
  const usedIn = vesk ? [{ type: 'VESK_INTRO' as const, id: vesk }] : [];
  const taskId = sectionOf(store.vesks.get(vesk ?? 0), ESectionType.INTRO)?.task_id;
  const film = vesk && taskId ? { exportId: id, taskId, veskId: vesk } : undefined;
  const common = { id, orgId, creatorId, assetIds, usedIn };
  if (film) {
    store.exportedVideos.put(id, {
      ...common,
      config,
      videoId: id,
      storage: { taskId } as StoredExport['storage'],
      exportStatus: 'DONE',
    });
  }
  store.videos.put(id, {
    ...common,
    config: { ...config, ...(film && { film }) },
    isDraft: true,
    updateDate: minutesAgo(age),
  });
}
