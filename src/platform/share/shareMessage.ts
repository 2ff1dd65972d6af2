import { Share } from 'react-native';
import type { ShareMessage } from './shareType';

export const shareMessage: ShareMessage = async (message, dialogTitle) => {
  try {
    await Share.share({ message }, { dialogTitle, excludedActivityTypes: [] });
  } catch {
    // What becomes of the sheet is the user's own matter.
  }
  return 'offered';
};
