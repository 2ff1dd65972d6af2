import type { SubtitlesLine } from '@/data/content/records/veskRecords';

export interface TimedSubtitlesLine extends SubtitlesLine {
  /** In seconds. */
  startTime: number;
  endTime: number;
  /** "01:02", minutes and seconds. */
  startTimeText: string;
  endTimeText: string;
}

const TIME = String.raw`(\d+):(\d\d):(\d\d)[.,](\d{3})`;
const TIME_LINE = new RegExp(`^${TIME} --> ${TIME}`);

/** A line without readable times is never shown. */
const untimed = { startTime: 0, endTime: 0, startTimeText: '', endTimeText: '' };

export const formatSubtitles = (lines: readonly SubtitlesLine[]): TimedSubtitlesLine[] =>
  lines.map(line => {
    const parts = TIME_LINE.exec(line.time_line)?.slice(1);
    if (!parts) return { ...line, ...untimed };
    return {
      ...line,
      startTime: toSeconds(parts.slice(0, 4)),
      endTime: toSeconds(parts.slice(4)),
      startTimeText: `${parts[1]}:${parts[2]}`,
      endTimeText: `${parts[5]}:${parts[6]}`,
    };
  });

const toSeconds = ([hours, minutes, seconds, ms]: string[]) =>
  Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds) + Number(ms) / 1000;
