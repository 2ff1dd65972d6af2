import { Share } from 'react-native';
import type { ShareMessage } from './shareType';

/** Who closes the sheet is no failure here. */
export const shareMessage: ShareMessage = async (message, dialogTitle, title) => {
  await Share.share({ message, title }, { dialogTitle, subject: title, excludedActivityTypes: [] });
  return 'offered';
};
