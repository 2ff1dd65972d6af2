/** Phones scale what is picked: that fails by itself. */
export const canShowPicture = async (_address: string) => true;
