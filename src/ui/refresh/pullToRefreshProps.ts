import type { ReactElement } from 'react';
import type { RefreshControlProps } from 'react-native';

export interface PullToRefreshProps {
  isRefreshing?: boolean;
  /** Without it nothing can be pulled. */
  onRefresh?: () => void;
  /** Draws what scrolls; phones want the control as its `refreshControl`. */
  children: (control?: ReactElement<RefreshControlProps>) => ReactElement;
}
