import { createContext, use } from 'react';
import type { ViewProps } from 'react-native';
import type { Steps } from './movable';

interface SortableRow {
  /** Its place, from 0, and of how many. */
  index: number;
  count: number;
  /** It is being dragged. */
  isLifted: boolean;
  /** For the view by which the row is dragged. */
  drag: ViewProps;
  /** Moves it without dragging. */
  move: (steps: Steps) => void;
}

export const SortableRowContext = createContext<SortableRow>({
  index: 0,
  count: 1,
  isLifted: false,
  drag: {},
  move: () => {},
});

/** What a row of `SortableRows` needs to know of its place. */
export const useSortableRow = () => use(SortableRowContext);
