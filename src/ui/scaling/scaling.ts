import { Dimensions, Keyboard } from 'react-native';
import { isWeb } from '@/platform/os';

/** Width of the web app's side column, in CSS pixels. */
export const WEB_DRAWER_WIDTH = 290;
/** Below this window width the side column folds away behind a menu button. */
export const WEB_WIDE_WINDOW = 900;

const REFERENCE = { width: 390, height: 844 };
const LARGEST_FONT_FACTOR = 1.15;

const window = Dimensions.get('window');

/** The content column of the web app: what the side column leaves of the window. */
export const WEB_CONTAINER_WIDTH =
  window.width >= WEB_WIDE_WINDOW ? window.width - WEB_DRAWER_WIDTH : window.width;

export const deviceWidth = isWeb ? WEB_CONTAINER_WIDTH : window.width;
export const deviceHeight = window.height;

const widthFactor = isWeb ? 1 : window.width / REFERENCE.width;
const heightFactor = isWeb ? 1 : window.height / REFERENCE.height;

export const calcWidth = (size: number) => size * widthFactor;
export const calcHeight = (size: number) => size * heightFactor;
export const calcFontSize = (size: number) => size * Math.min(widthFactor, LARGEST_FONT_FACTOR);
/** For icons and round buttons: one factor for both sides. */
export const verticalScale = calcWidth;
/** For squares whose sides must stay equal. */
export const scale1 = calcWidth;

export const keyboardDismiss = () => Keyboard.dismiss();

/** Width of the phones' side menu, and of the panels that slide over the side menu. */
export const APP_DRAWER_WIDTH = calcWidth(285);
/** Width of the forms in these panels, where there is room for it. */
export const DRAWER_FORM_WIDTH = APP_DRAWER_WIDTH + calcWidth(isWeb ? 50 : -48);
