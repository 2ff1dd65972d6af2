export interface PictureProps {
  uri: string;
  /** "contain" shows it whole, "cover" fills the area. */
  fit?: 'cover' | 'contain';
  /** What is shown whole stands at the start of the area, not in the middle. */
  isAtStart?: boolean;
  onError?: () => void;
}
