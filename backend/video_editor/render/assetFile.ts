import type { ClipName } from '../../media/clips';
import { makeClip } from '../../media/makeClip';
import { makeSound, type SoundName } from '../../media/sounds';
import { makeSticker } from '../../media/sticker';
import type { MediaFiles } from '../../store/MediaFiles';
import { ASSET_BUCKET } from '../../uploads/buckets';

/** The path of a stored file by its address. The server fetches nothing from elsewhere. */
export async function assetFile(url: string, files: MediaFiles) {
  const { pathname } = new URL(url);
  const [, folder, name, kind] = /^\/([\w-]+)\/([\w-]+)(?:\.(\w+))?$/.exec(pathname) ?? [];
  if (folder?.startsWith('cloud-assets-')) return files.path(`${ASSET_BUCKET}/${name}`);
  if (folder === 'clips') {
    if (kind === 'gif') return makeSticker();
    if (kind === 'mp3') return makeSound(name as SoundName);
    return makeClip(name as ClipName, kind as 'webm' | 'jpg');
  }
  throw new Error(`There is no stored file at ${pathname}.`);
}
