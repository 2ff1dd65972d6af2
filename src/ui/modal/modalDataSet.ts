/** Marks the modal on screen, from the end of its entrance to the start of its exit. */
export const modalDataSet = { cy: 'modal-visible' };
