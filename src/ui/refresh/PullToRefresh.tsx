import { RefreshControl } from 'react-native';
import type { PullToRefreshProps } from './pullToRefreshProps';

/** A list that is loaded anew when it is pulled down. */
export const PullToRefresh = ({ isRefreshing = false, onRefresh, children }: PullToRefreshProps) =>
  children(onRefresh && <RefreshControl onRefresh={onRefresh} refreshing={isRefreshing} />);
