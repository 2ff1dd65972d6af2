/** Phones have a camera app of their own: see `takeWithCamera`. */
export const hasCameraView: boolean = false;
