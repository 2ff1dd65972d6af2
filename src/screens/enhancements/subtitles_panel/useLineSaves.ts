import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { saveIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { introSubtitlesLinesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import type { SubtitlesLine } from '@/data/content/records/veskRecords';

const NONE: ReadonlySet<number> = new Set();

/** Saves corrected lines one by one. What has failed is saved again with the next occasion. */
export function useLineSaves() {
  const dispatch = useDispatch();
  const store = useStore<{ createVesk: CreateVeskState }>();
  /** Texts on their way, by the number of their line. */
  const [sent] = useState(() => new Map<number, string>());
  const [failedLines, setFailedLines] = useState(NONE);

  const mark = (num: number, hasFailed: boolean) =>
    setFailedLines(before => {
      if (before.has(num) === hasFailed) return before;
      const others = [...before].filter(each => each !== num);
      return new Set(hasFailed ? [...others, num] : others);
    });

  const save = ({ num, line, time_line }: SubtitlesLine) => {
    const { id, lines } = introSubtitlesLinesSelector(store.getState()) ?? {};
    const stored = lines?.find(each => each.num === num)?.line;
    if (id === undefined || stored === undefined || line === (sent.get(num) ?? stored)) return;
    sent.set(num, line);
    mark(num, false);
    const onError = () => {
      if (sent.get(num) === line) sent.delete(num);
      mark(num, true);
    };
    dispatch(
      saveIntroSubtitlesLines({ subtitlesId: id, lines: [{ line, time_line, num }], onError }),
    );
  };
  return { save, failedLines };
}
