import { type Clip, type ClipName, clips } from './clips';
import { makeClip } from './makeClip';
import { makeSound, type SoundName, sounds } from './sounds';
import { makeSticker } from './sticker';

/** Makes the demo's media before anybody asks for them, one after the other. */
export async function prepareMedia() {
  for (const name of Object.keys(clips) as ClipName[]) {
    await makeClip(name, 'jpg');
    const { isPhoto }: Clip = clips[name];
    if (!isPhoto) await makeClip(name, 'webm');
  }
  for (const name of Object.keys(sounds) as SoundName[]) await makeSound(name);
  await makeSticker();
}
