import { type Clip, type ClipName, clips } from './clips';
import { makeClip } from './makeClip';
import { makeSound, type SoundName, sounds } from './sounds';
import { makeSticker } from './sticker';

/** Makes the demo's media before anybody asks for them. */
export async function prepareMedia() {
  const names = Object.keys(clips) as ClipName[];
  for (const name of names) await makeClip(name, 'jpg');
  for (const name of Object.keys(sounds) as SoundName[]) await makeSound(name);
  await makeSticker();
  const films = names.filter(name => !(clips[name] as Clip).isPhoto);
  // One is drawn while others are encoded.
  await Promise.all(films.map(name => makeClip(name, 'webm')));
}
