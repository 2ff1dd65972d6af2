import type { SoundPlayer } from './soundPlayerType';

let playing: HTMLAudioElement | undefined;

export const soundPlayer: SoundPlayer = {
  play(uri, from = 0) {
    soundPlayer.stop();
    playing = new Audio(uri);
    playing.currentTime = from;
    playing.play().catch(() => undefined);
  },
  stop() {
    playing?.pause();
    playing?.removeAttribute('src');
    playing = undefined;
  },
};
