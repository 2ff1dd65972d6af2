export interface DragHandlers {
  onStart?: () => void;
  /** How far the finger is from where it began: to the right, and downwards. */
  onMove: (dx: number, dy: number) => void;
  onEnd?: () => void;
}
