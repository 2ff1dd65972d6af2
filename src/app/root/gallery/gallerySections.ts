import type { GallerySection } from '@/ui/gallery/gallerySection';
import { buttonsGallery } from '@/ui/buttons/buttons.gallery';

/** In the order of the gallery's menu. */
export const gallerySections: readonly GallerySection[] = [buttonsGallery];
