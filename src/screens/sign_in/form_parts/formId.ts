/** Test id of the place where the sign-in screen shows its form. */
export const FORM_ID = 'auth-form';
