/** Phones have no cookie session. */
export const isKnownSignedOut = () => true;
