import { useSelector } from 'react-redux';
import type { RootState } from '@/root/store/rootReducer';
import { toRows } from './timelineLayout';

const rowIdsSelector = ({ videoEditor }: RootState) =>
  toRows(videoEditor.video.data?.config.timelineLayers ?? []).map(({ id }) => id);

const isSame = (a: string[], b: string[]) =>
  a.length === b.length && a.every((id, row) => id === b[row]);

/** The layers from top to bottom; another list only when one comes, goes or moves. */
export const useRowIds = () => useSelector(rowIdsSelector, isSame);
