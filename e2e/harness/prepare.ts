import { prepareMedia } from '../../backend/media/prepareMedia';
import { buildWeb } from '../../scripts/buildWeb';

/** Before the first journey: the web app, and the demo's media, which every worker would draw by itself. */
export default async function prepare() {
  await buildWeb();
  await prepareMedia();
}
