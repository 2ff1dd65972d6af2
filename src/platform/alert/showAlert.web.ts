import type { ShowAlert } from './alertType';

let dialog: ShowAlert | undefined;

/** A browser's own alerts stop the page, so the app hands over a dialog. */
export function setAlertDialog(show: ShowAlert | undefined) {
  dialog = show;
}

export const showAlert: ShowAlert = alert => {
  if (!dialog) throw new Error('There is no dialog for alerts yet.');
  dialog(alert);
};
