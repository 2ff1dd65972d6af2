import { demoOrganizations, demoUsers } from '../../scenarios/demoIds';
import { minutesAgo } from '../../scenarios/dates';
import type { Backend } from '../../server/Backend';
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
  store.videos.put(id, {
    id,
    orgId,
    creatorId,
    ...composeVideo({ id, ...video }, orgId),
    usedIn: vesk ? [{ type: 'VESK_INTRO', id: vesk }] : [],
    isDraft: true,
    updateDate: minutesAgo(age),
  });
}
