import { clips, type ClipName } from '../../backend/media/clips';
import { makeClip } from '../../backend/media/makeClip';
import { buildWeb } from '../../scripts/buildWeb';

/** Before the first journey: the web app, and the demo's films, which every worker would draw by itself. */
export default async function prepare() {
  await buildWeb();
  for (const name of Object.keys(clips) as ClipName[]) {
    await makeClip(name, 'webm');
    await makeClip(name, 'jpg');
  }
}
