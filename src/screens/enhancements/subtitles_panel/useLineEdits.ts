import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { saveIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import type { SubtitlesRecord } from '@/data/content/records/veskRecords';
import { keptLinesSelector } from '@/data/content/subtitles/keptLinesSelector';
import { onBackground } from '@/platform/lifecycle/onBackground';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import type { RootState } from '@/root/store/rootReducer';
import type { TimedSubtitlesLine } from '@/shared/media/players/formatSubtitles';
import { useIntroSubtitles } from '@/shared/media/players/useIntroSubtitles';

interface TypedLine {
  line: TimedSubtitlesLine;
  /** See `saveIntroSubtitlesLines`. */
  seen: string[];
}

const isChanged = ({ line, seen }: TypedLine) => line.line !== seen.at(-1);

/** The lines of one language may leave after those of the next have come. */
const keyOf = (subtitlesId: number | undefined, num: number) => `${subtitlesId} ${num}`;

/**
 * The lines of the intro's subtitles while they are corrected. What is typed waits here until its field is
 * left; all others follow the server, as another device may correct them, too.
 */
export function useLineEdits(subtitles: SubtitlesRecord | null) {
  const dispatch = useDispatch();
  const id = subtitles?.id;
  const saved = useIntroSubtitles(subtitles);
  const kept = useSelector((state: RootState) => keptLinesSelector(state, id));
  const [typed, setTyped] = useState<Partial<Record<string, TypedLine>>>({});
  const lines = useMemo(
    () => saved?.map(line => typed[keyOf(id, line.num)]?.line ?? line),
    [saved, typed, id],
  );

  const [first, setFirst] = useState({ id: 0, texts: new Map<number, string>() });
  if (id !== undefined && lines && first.id !== id) {
    setFirst({ id, texts: new Map(lines.map(({ num, line }) => [num, line])) });
  }

  const change = (line: TimedSubtitlesLine) =>
    setTyped(before => {
      const key = keyOf(id, line.num);
      const shown = saved?.find(({ num }) => num === line.num)?.line ?? '';
      const seen = before[key]?.seen ?? [...(kept.get(line.num)?.seen ?? []), shown];
      return { ...before, [key]: { line, seen } };
    });
  const save = ({ num }: TimedSubtitlesLine) => {
    const key = keyOf(id, num);
    const change = typed[key];
    if (id === undefined || !change) return;
    setTyped(before => {
      const { [key]: _, ...others } = before;
      return others;
    });
    if (!isChanged(change)) return;
    const { line, time_line } = change.line;
    const lines = [{ line, time_line, num }];
    dispatch(saveIntroSubtitlesLines({ subtitlesId: id, lines, seen: change.seen }));
  };

  useAskBeforeLeaving(Object.values(typed).some(each => each && isChanged(each)));
  // Fields on phones don't tell that the app was left.
  const saveTyped = useEffectEvent(() => lines?.forEach(save));
  useEffect(() => onBackground(() => saveTyped()), []);

  return {
    lines,
    change,
    save,
    isEdited: ({ num, line }: TimedSubtitlesLine) => line !== first.texts.get(num),
    isRefused: ({ num }: TimedSubtitlesLine) => kept.get(num)?.failure !== undefined,
  };
}

export type LineEdits = ReturnType<typeof useLineEdits>;
