import type { DrawingProps } from './drawingProps';

/** A small drawing that many cards show. */
export const Drawing = ({ children }: DrawingProps) => children;
