import type { ReactElement } from 'react';

export interface DrawingProps {
  /** Another one for every drawing, colour and size. */
  name: string;
  /** One vector drawing. */
  children: ReactElement;
}
