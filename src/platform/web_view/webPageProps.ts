export interface WebPageProps {
  url?: string;
  /** What screen readers call the page. */
  title?: string;
  /** A page of ours, which may ask for camera and microphone. */
  isOwn?: boolean;
  onLoaded?: () => void;
}
