import type { ReactNode } from 'react';

export interface ToastMotionProps {
  isLeaving: boolean;
  children: ReactNode;
}
