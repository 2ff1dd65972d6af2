import type { SubtitlesLine } from '@/data/content/records/veskRecords';
import type { MediaFiles } from '../store/MediaFiles';
import { phrases } from './transcripts';

const USUAL_LENGTH_S = 12;

/** "00:01:02.500" */
function timeOf(seconds: number) {
  const ms = Math.round(seconds * 1000);
  return new Date(ms).toISOString().slice(11, 23);
}

/** Spreads the texts evenly over the film. */
export function subtitleLines(texts: readonly string[], seconds?: number | null): SubtitlesLine[] {
  const length = (seconds || USUAL_LENGTH_S) / texts.length;
  return texts.map((line, index) => ({
    num: index + 1,
    line,
    time_line: `${timeOf(index * length)} --> ${timeOf((index + 1) * length)}`,
  }));
}

/** Known sentences come in the other language; all others are marked with it. */
export const translateLine = (line: string, locale: string) =>
  phrases.get(line)?.[locale] ?? `[${locale}] ${line}`;

/** The address changes with the texts, so that no player shows old ones. */
export function writeSubtitlesFile(id: number, lines: SubtitlesLine[], files: MediaFiles) {
  const cues = lines.map(({ num, line, time_line }) => `${num}\n${time_line}\n${cueText(line)}\n`);
  return `${files.write(`subtitles/${id}.vtt`, ['WEBVTT\n', ...cues].join('\n'))}?v=${Date.now()}`;
}

/** An empty line or an arrow would end the cue. */
const cueText = (line: string) =>
  line
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('>', '&gt;')
    .replace(/\n\s*\n/g, '\n') || ' ';
