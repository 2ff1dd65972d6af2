/** Where a provider's sign-in page has to lead in the end; the sheet that shows it closes there. */
export const SHEET_RETURN = 'vesks://signed-in';
