import { createAudioPlayer, setAudioModeAsync, type AudioPlayer } from 'expo-audio';
import type { SoundPlayer } from './soundPlayerType';

let playing: AudioPlayer | undefined;

export const soundPlayer: SoundPlayer = {
  play(uri, from = 0) {
    soundPlayer.stop();
    // Else iPhones with the ringer off play nothing.
    setAudioModeAsync({ playsInSilentMode: true }).catch(() => undefined);
    const player = createAudioPlayer({ uri });
    playing = player;
    if (from) player.seekTo(from).catch(() => undefined);
    player.play();
  },
  stop() {
    playing?.remove();
    playing = undefined;
  },
};
