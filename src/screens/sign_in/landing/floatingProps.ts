import type { ReactNode } from 'react';

export interface FloatingProps {
  children: ReactNode;
  /** How far up it floats. */
  distance: number;
  /** From the lowest point to the highest, ms. */
  duration: number;
}
