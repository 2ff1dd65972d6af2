import type { PickOptions } from '@/platform/media_picker/pickMediaType';

/** Wider pictures are scaled down, in pixels. */
const compressImageMaxWidth = 800;

export const photoOptions: PickOptions = { mediaType: 'photo', compressImageMaxWidth };
export const imageGalleryOptions: PickOptions = { mediaType: 'photo', compressImageMaxWidth };
export const galleryOptions: PickOptions = { mediaType: 'any', compressImageMaxWidth };
