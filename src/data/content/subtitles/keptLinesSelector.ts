import { createSelector } from '@reduxjs/toolkit';
import { saveIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { type KeptSavesRoot, keptSavesSelector } from '@/data/content/saving/keptSaves';

/** Corrections that the server hasn't got yet, by the number of their line. */
export const keptLinesSelector = createSelector(
  [keptSavesSelector, (_: KeptSavesRoot, subtitlesId?: number) => subtitlesId],
  (saves, subtitlesId) =>
    new Map(
      Object.values(saves).flatMap(({ again, failure }) =>
        saveIntroSubtitlesLines.match(again) && again.payload.subtitlesId === subtitlesId
          ? again.payload.lines.map(
              ({ num, line }) => [num, { line, failure, seen: again.payload.seen }] as const,
            )
          : [],
      ),
    ),
);
