import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchIntroSubtitlesLines } from '@/data/content/open_vesk/createVeskActions';
import { introSubtitlesLinesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { keptLinesSelector } from '@/data/content/subtitles/keptLinesSelector';
import type { RootState } from '@/root/store/rootReducer';
import { EUploadStatus, type SubtitlesRecord } from '@/data/content/records/veskRecords';
import { formatSubtitles, type TimedSubtitlesLine } from './formatSubtitles';

interface HeldLines {
  /** Of the subtitles. */
  id?: number;
  initialLinesData: TimedSubtitlesLine[];
  linesData: TimedSubtitlesLine[];
}

/**
 * The lines of the intro's subtitles, ready to be played and edited; missing ones are asked for.
 * Changed lines belong to the screen until it saves them.
 */
export function useIntroSubtitles(subtitles: SubtitlesRecord | null | undefined) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const linesOriginalData = useSelector(introSubtitlesLinesSelector);
  const kept = useSelector((state: RootState) => keptLinesSelector(state, linesOriginalData?.id));
  const [held, setHeld] = useState<HeldLines>();

  const id = subtitles?.id;
  const subtitlesAvailable = subtitles?.upload_status === EUploadStatus.done;
  const { id: storedId, lines } = linesOriginalData ?? {};
  const isStored = lines !== undefined && storedId === id;

  useEffect(() => {
    if (isFocused && id !== undefined && subtitlesAvailable && !isStored) {
      dispatch(fetchIntroSubtitlesLines(id));
    }
  }, [dispatch, isFocused, id, subtitlesAvailable, isStored]);

  // What was taken over stays, with its changes, until the lines are those of another track.
  const isOther = !lines || (id !== undefined && !isStored);
  if (isFocused && isOther && held) setHeld(undefined);
  if (isFocused && !isOther && (!held || held.id !== storedId)) {
    const initialLinesData = formatSubtitles(lines);
    const linesData = initialLinesData.map(line => ({
      ...line,
      line: kept.get(line.num)?.line ?? line.line,
    }));
    setHeld({ id: storedId, initialLinesData, linesData });
  }

  const setLines = (line: TimedSubtitlesLine) =>
    setHeld(
      before =>
        before && {
          ...before,
          linesData: before.linesData.map(each => (each.num === line.num ? line : each)),
        },
    );

  return {
    subtitlesAvailable,
    initialLinesData: held?.initialLinesData,
    linesData: held?.linesData,
    linesOriginalData,
    setLines,
  };
}
