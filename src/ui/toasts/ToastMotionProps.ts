import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface ToastMotionProps {
  isLeaving: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
