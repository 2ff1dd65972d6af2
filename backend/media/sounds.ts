import { localAddress } from '../server/localAddress';
import { runFfmpeg } from './ffmpeg';
import { makeOnce } from './makeOnce';

const RATE = 22_050;

/** Sounds of the demo records, in seconds. */
export const sounds = { song: 24, greeting: 6 };
export type SoundName = keyof typeof sounds;

export const soundAddress = (name: SoundName) => localAddress(`/clips/${name}.mp3`);

export const makeSound = (name: SoundName) =>
  makeOnce(`${name}.mp3`, path =>
    encodeSound(name === 'song' ? playSong(sounds.song) : speak(sounds.greeting), path),
  );

export const encodeSound = (samples: Float32Array, path: string) =>
  runFfmpeg(
    [...`-f f32le -ar ${RATE} -ac 1 -i - -b:a 96k`.split(' '), path],
    [Buffer.from(samples.buffer)],
  );

// Chords as half tones above A2.
const chords = [
  [3, 15, 19, 22, 27],
  [10, 14, 19, 22, 26],
  [0, 12, 15, 19, 24],
  [8, 12, 15, 20, 24],
];
const NOTE_S = 0.25;

/** Plucked strings, two bars a chord. */
function playSong(seconds: number) {
  const samples = new Float32Array(seconds * RATE);
  for (let note = 0; note * NOTE_S < seconds - 1; note += 1) {
    const chord = chords[Math.floor(note / 8) % chords.length];
    const tones = note % 8 === 0 ? [chord[0], chord[2]] : [chord[1 + ((note * 3) % 4)]];
    for (const tone of tones) pluck(samples, note * NOTE_S, 110 * 2 ** (tone / 12));
  }
  return samples;
}

function pluck(samples: Float32Array, start: number, tone: number) {
  const from = Math.round(start * RATE);
  const count = Math.min(samples.length - from, 2 * RATE);
  for (let at = 0; at < count; at += 1) {
    const time = at / RATE;
    const phase = 2 * Math.PI * tone * time;
    const strike = Math.min(1, time * 200) * Math.exp(-3 * time);
    samples[from + at] += 0.16 * strike * (Math.sin(phase) + 0.35 * Math.sin(2 * phase));
  }
}

/** How loud the voice is at a time: syllables, with a breath after some of them. */
export const voiceAt = (time: number) =>
  time % 2.2 > 1.9 ? 0 : Math.sin(Math.PI * ((time * 3.7) % 1)) ** 2;

/** Nothing that one could understand, but clearly a voice. */
export function speak(seconds: number) {
  const samples = new Float32Array(Math.ceil(seconds * RATE));
  const throat = [resonator(650, 90), resonator(1200, 110), resonator(2500, 160)];
  let phase = 0;
  for (let at = 0; at < samples.length; at += 1) {
    const time = at / RATE;
    phase = (phase + (112 + 16 * Math.sin(time * 2.1)) / RATE) % 1;
    const tone = (2 * phase - 1) * voiceAt(time);
    samples[at] = throat.reduce((sum, ring) => sum + ring(tone), 0) * 0.5;
  }
  return samples;
}

function resonator(frequency: number, width: number) {
  const decay = Math.exp((-Math.PI * width) / RATE);
  const turn = 2 * decay * Math.cos((2 * Math.PI * frequency) / RATE);
  let [last, before] = [0, 0];
  return (input: number) => {
    const output = (1 - decay) * input + turn * last - decay * decay * before;
    [before, last] = [last, output];
    return output;
  };
}
