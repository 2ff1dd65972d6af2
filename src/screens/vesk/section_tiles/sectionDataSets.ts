/** Every tile bears it, whatever its section. */
export const editIntroDataSet = { cy: 'edit-intro-btn' };
