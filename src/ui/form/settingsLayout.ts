import { calcWidth } from '../scaling/scaling';

// The rows of settings lists keep room for an icon before their text.
export const POST_VESK_HORIZONTAL_PADDING = calcWidth(30);
export const POST_VESK_TOGGLE_ICON_WIDTH = calcWidth(26);
export const POST_VESK_TOGGLE_ICON_END_MARGIN = calcWidth(15);
