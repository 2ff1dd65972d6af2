interface ImageEdit {
  /** Quarter turns clockwise, done first. */
  turns?: number;
  /** Of the turned picture, in its pixels. */
  crop?: { originX: number; originY: number; width: number; height: number };
  /** In pixels; wider pictures are scaled down. */
  maxWidth?: number;
}

interface EditedImage {
  address: string;
  /** Media type. */
  type: string;
  /** In bytes. */
  size: number;
  width: number;
  height: number;
}

/** Writes a changed copy; pictures with transparency stay PNG, all others become JPEG. */
export type EditImage = (address: string, edit: ImageEdit) => Promise<EditedImage>;
