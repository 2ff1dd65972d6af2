import type { GallerySection } from '@/ui/gallery/gallerySection';
import { phoneInputGallery } from '@/shared/phone_input/phoneInput.gallery';
import { bottomSheetGallery } from '@/ui/bottom_sheet/bottomSheet.gallery';
import { buttonsGallery } from '@/ui/buttons/buttons.gallery';
import { formGallery } from '@/ui/form/form.gallery';
import { nameInputsGallery } from '@/ui/form/nameInputs.gallery';
import { headersGallery } from '@/ui/headers/headers.gallery';
import { landingPanelGallery } from '@/screens/sign_in/landing_panel/landingPanel.gallery';
import { shadowedButtonGallery } from '@/ui/shadowed_button/shadowedButton.gallery';
import { widgetsGallery } from '@/ui/widgets/widgets.gallery';
import { dialogsGallery } from '@/ui/dialogs/dialogs.gallery';
import { iconButtonGallery } from '@/ui/buttons/iconButton.gallery';
import { modalGallery } from '@/ui/modal/modal.gallery';
import { toastsGallery } from '@/ui/toasts/toasts.gallery';
import { tooltipGallery } from '@/ui/tooltip/tooltip.gallery';
import { webViewGallery } from '@/ui/web_view/webView.gallery';
import { feedCardsGallery } from '@/shared/cards/feedCards.gallery';
import { mediaGallery } from '@/shared/media/media_controller/media.gallery';
import { creationGallery } from '@/screens/vesk/creation.gallery';
import { introPipelineGallery } from '@/screens/enhancements/introPipeline.gallery';
import { playersGallery } from '@/shared/media/players/players.gallery';
import { searchPanelGallery } from '@/shared/media/searchPanel.gallery';
import { questionsGallery } from '@/screens/questions/question_editor/questions.gallery';
import { sharingGallery } from '@/screens/previews/sharing.gallery';
import { editorKitGallery } from '@/screens/video_editor/kit/editorKit.gallery';
import { noticesGallery } from '@/root/app_modals/notices.gallery';
import { bottomPanelGallery } from '@/root/bottom_panel_menus/bottomPanel.gallery';

/** In the order of the gallery's menu. */
export const gallerySections: readonly GallerySection[] = [
  buttonsGallery,
  formGallery,
  phoneInputGallery,
  nameInputsGallery,
  headersGallery,
  searchPanelGallery,
  playersGallery,
  mediaGallery,
  feedCardsGallery,
  widgetsGallery,
  shadowedButtonGallery,
  bottomPanelGallery,
  bottomSheetGallery,
  modalGallery,
  dialogsGallery,
  toastsGallery,
  tooltipGallery,
  iconButtonGallery,
  webViewGallery,
  creationGallery,
  introPipelineGallery,
  noticesGallery,
  landingPanelGallery,
  questionsGallery,
  sharingGallery,
  editorKitGallery,
];
