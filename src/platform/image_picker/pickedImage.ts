/** Null when the user left without choosing. */
export type PickImage = () => Promise<PickedImage | null>;

export interface PickedImage {
  /** Its address, in browsers the file itself. */
  uri: string | Blob;
  /** Media type; files know theirs. */
  type?: string;
  /** In bytes, if the platform tells. */
  size?: number;
}
