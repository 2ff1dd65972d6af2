import type { GallerySection } from '@/ui/gallery/gallerySection';
import { bottomSheetGallery } from '@/ui/bottom_sheet/bottomSheet.gallery';
import { buttonsGallery } from '@/ui/buttons/buttons.gallery';
import { shadowedButtonGallery } from '@/ui/shadowed_button/shadowedButton.gallery';
import { noticesGallery } from '../app_modals/notices.gallery';
import { bottomPanelGallery } from '../bottom_panel_menus/bottomPanel.gallery';

/** In the order of the gallery's menu. */
export const gallerySections: readonly GallerySection[] = [
  buttonsGallery,
  shadowedButtonGallery,
  bottomPanelGallery,
  bottomSheetGallery,
  noticesGallery,
];
