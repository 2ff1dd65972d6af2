import { createHandover } from '@/platform/lifecycle/createHandover';
import type { ShowAlert } from './alertType';

const dialog = createHandover<ShowAlert>();

/** A browser's own alerts stop the page, so the app hands over a dialog. */
export const setAlertDialog = dialog.give;

export const showAlert: ShowAlert = alert => void dialog.wait().then(show => show(alert));
