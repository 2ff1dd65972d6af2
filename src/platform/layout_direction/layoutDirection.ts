import { I18nManager } from 'react-native';

/** The direction of the whole layout. On phones it belongs to the process: a change needs a restart. */
export const layoutDirection = {
  isRtl: () => I18nManager.isRTL,
  /** Answers whether the app has to restart for it. */
  set(isRtl: boolean): boolean {
    if (I18nManager.isRTL === isRtl) return false;
    I18nManager.allowRTL(isRtl);
    I18nManager.forceRTL(isRtl);
    return true;
  },
};
