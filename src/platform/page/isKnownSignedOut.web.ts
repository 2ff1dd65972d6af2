/** The host of the page may have seen that this browser has no session; else only the API knows. */
export const isKnownSignedOut = () =>
  document.cookie.split('; ').includes(`vesks_signed_out_${location.port || 80}=1`);
