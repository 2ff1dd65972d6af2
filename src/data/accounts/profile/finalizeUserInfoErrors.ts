/** Refusals of a profile that stand at a field of the form. */
export const FINALIZE_USER_INFO_ERRORS = {
  phone_conflict: true,
  bad_phone: true,
  email_conflict: true,
  bad_email: true,
};
