/** A page of ours without a script: providers send their answer there. */
export const SHEET_RETURN = `${location.origin}/signed-in.html`;
