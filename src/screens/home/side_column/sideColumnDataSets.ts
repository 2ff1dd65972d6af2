/** For product tours and tests. */
export const createBtnDataSet = {
  'intercom-target': 'create-btn',
  cy: 'drawer-content-create-btn',
  'create-btn': 'true',
};
export const newVeskDataSet = {
  'intercom-target': 'new-vesk',
  cy: 'drawer-content-create-vesk-btn',
};
export const dataSetNewPlaylist = {
  'intercom-target': 'new-playlist',
  cy: 'drawer-content-create-playlist-btn',
};
export const newQuizDataSet = {
  'intercom-target': 'new-quiz',
  cy: 'drawer-content-create-quiz-btn',
};
