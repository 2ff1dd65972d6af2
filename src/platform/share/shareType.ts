/**
 * Opens the system's share sheet with a text. Browsers without one copy it: the user has to be told.
 * Android shows the title above the sheet. Mails get the subject.
 */
export type ShareMessage = (
  message: string,
  dialogTitle: string,
  subject?: string,
) => Promise<'offered' | 'copied' | 'failed'>;
