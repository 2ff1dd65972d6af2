import { VESKS_UI_BUCKET } from '@/core/services/appServices';

/** An animated SVG, fetched at run time so that it can change without a release. */
export const PRELOADER_IMAGE_URL = `${VESKS_UI_BUCKET}/feed_preloader.svg`;

export interface PreloaderProps {
  /** Phones show nothing then: the image costs them a web view. */
  disableNativeLoader?: boolean;
}
