import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { introSubtitlesLinesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { keptLinesSelector } from '@/data/content/subtitles/keptLinesSelector';
import type { RootState } from '@/root/store/rootReducer';
import { EUploadStatus, type SubtitlesRecord } from '@/data/content/records/veskRecords';
import { formatSubtitles } from './formatSubtitles';

/** The lines of the intro's subtitles, ready to be played, with every saved correction. Missing ones are asked for. */
export function useIntroSubtitles(subtitles: SubtitlesRecord | null | undefined) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const id = subtitles?.id;
  const stored = useSelector(introSubtitlesLinesSelector);
  const kept = useSelector((state: RootState) => keptLinesSelector(state, id));
  const lines = id !== undefined && stored?.id === id ? stored.lines : undefined;
  const isMissing = subtitles?.upload_status === EUploadStatus.done && !lines;

  // Before it is seen: lines that are missing and not on their way count as failed.
  useLayoutEffect(() => {
    if (isFocused && id !== undefined && isMissing) dispatch(fetchIntroSubtitlesLines(id));
  }, [dispatch, isFocused, id, isMissing]);

  const timed = useMemo(() => lines && formatSubtitles(lines), [lines]);
  return useMemo(
    () => timed?.map(line => ({ ...line, line: kept.get(line.num)?.line ?? line.line })),
    [timed, kept],
  );
}
