import { openWindow } from './signInWindow.web';

/** A window of its own stands in for the sheet. */
export const openSignInSheet = (address: string): Promise<string> => openWindow()(address);
