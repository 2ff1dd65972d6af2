export interface PictureProps {
  uri: string;
  /** "contain" shows it whole, "cover" fills the area. */
  fit?: 'cover' | 'contain';
  /** What is shown whole stands at the start of the area, not in the middle. */
  isAtStart?: boolean;
  /** Tells the picture's own size in pixels. */
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}
