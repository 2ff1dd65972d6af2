/** Phones print no screens. */
export const useIsPrinting = () => false;
