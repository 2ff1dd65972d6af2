export interface PickOptions {
  mediaType: 'photo' | 'video' | 'any';
  /** In pixels; wider pictures are scaled down. */
  compressImageMaxWidth?: number;
}

export interface PickedMedia {
  /** Local address. */
  path: string;
  /** Media type. */
  mime: string;
  /** In bytes. */
  size: number;
}

/** Nothing when the user left without a choice. Fails without the permission. */
export type PickMedia = (options: PickOptions) => Promise<PickedMedia | null>;
