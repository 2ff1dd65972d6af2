import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { Bytes, PhoneSystem } from './PhoneSystem';
import { SharedObject } from './SharedObject';

const still = readFileSync('src/assets/avatar/default_avatar.png');

/** Where Android's camera app writes. */
export const CAMERA_FILE = 'file:///cache/ImagePicker/camera.mp4';

/** Of gallery, camera, players and pictures: what the app makes films with. */
export function mediaModules(system: PhoneSystem): Record<string, object> {
  const { device, engine, fail } = system;
  const { disk } = device;
  const size = { width: 540, height: 960 };

  /** The picker's own copy of a film. */
  const copied = (film: Bytes) => {
    const uri = `file:///cache/ImagePicker/${randomUUID()}.mp4`;
    disk.set(uri, film);
    const asset = { uri, type: 'video', mimeType: 'video/mp4', fileSize: film.length, ...size };
    return { canceled: false, assets: [{ ...asset, duration: 12_000 }] };
  };

  /** Films and sounds that stand at their beginning; those of the phone itself are ready at once. */
  class Player extends SharedObject {
    currentTime = 0;
    duration = 0;
    playing = false;
    status = 'idle';
    constructor(source?: { uri?: string }) {
      super();
      if (!disk.has(source?.uri ?? '')) return;
      engine.later(() => {
        this.status = 'readyToPlay';
        this.emit('sourceLoad', engine.own({ duration: 12, availableVideoTracks: [{ size }] }));
        this.emit('statusChange', engine.own({ status: this.status }));
      });
    }
    play() {}
    pause() {}
    replace() {}
    generateThumbnailsAsync = async () => engine.own([new SharedObject()]);
  }

  const picture = {
    ...size,
    saveAsync: async () => {
      const uri = `file:///cache/ImageManipulator/${randomUUID()}.jpg`;
      disk.set(uri, still);
      return engine.own({ uri, ...size });
    },
  };

  return {
    ExpoImage: { configureCache: () => undefined },
    ExpoAudio: { AudioPlayer: Player },
    ExpoVideo: { VideoPlayer: Player },
    ExpoImageManipulator: { manipulate: () => ({ renderAsync: async () => picture }) },
    ExponentImagePicker: {
      async launchImageLibraryAsync() {
        if (!device.film)
          throw fail('The gallery is empty: the journey has to give the phone a film.');
        return copied(device.film);
      },
      requestCameraPermissionsAsync: async () => ({ granted: true }),
      /** Its owner films until the journey ends the app. */
      launchCameraAsync() {
        disk.set(CAMERA_FILE, new Uint8Array());
        return new Promise(() => undefined);
      },
    },
  };
}
