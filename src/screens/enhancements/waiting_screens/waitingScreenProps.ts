import type { StackScreenProps } from '@react-navigation/stack';
import type { RouteParams } from '@/core/routes/routeParams';

export type WaitingScreenProps = StackScreenProps<
  RouteParams,
  'AIExpectationFirst' | 'AIExpectationSecond'
>;
