import type { ReactElement, Ref } from 'react';
import type { RefreshControlProps } from 'react-native';

/** Where the reader is, in points. */
export interface ScrollPlace {
  offset: number;
  /** Left below the lower edge of the window. */
  left: number;
}

export interface GridRowsHandle {
  scrollToTop: () => void;
}

export interface GridRowsProps<Row> {
  ref: Ref<GridRowsHandle>;
  rows: readonly Row[];
  /** Keep it unchanged from one drawing to the next, or every row is drawn again. */
  renderRow: (row: Row, index: number) => ReactElement;
  /** As far as it can be known before. */
  rowHeight: number;
  /** Begins here, not at the top. */
  initialOffset?: number;
  /** Below the last row. */
  footer: ReactElement;
  /** Around the rows and the footer. */
  contentStyle: { paddingTop: number; paddingBottom: number };
  onScroll: (place: ScrollPlace) => void;
  /** Called when less than a screen is left, also again for the same rows. */
  onEndReached?: () => void;
  refreshControl?: ReactElement<RefreshControlProps>;
}
