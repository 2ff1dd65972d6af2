export interface PictureProps {
  uri: string;
  /** "contain" shows it whole, "cover" fills the area. */
  fit?: 'cover' | 'contain';
  onError?: () => void;
}
