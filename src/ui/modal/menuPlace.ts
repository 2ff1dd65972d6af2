import type { ViewStyle } from 'react-native';
import type { ModalSettings } from './modalSettings';

/** How a sheet looks where it stands as a small menu. */
export interface MenuPlace {
  /** Of the box around its entries. */
  style: ViewStyle;
  /** Of the `Modal` that draws it. */
  modal: ModalSettings;
}
