/** By these, tests and the support chat's tours find the controls of the previews. */
export const EditButtonDataSet = { 'intercom-target': 'edit-btn', cy: 'vesk-edition-btn' };
export const playlistQuizEditButtonDataSet = {
  'intercom-target': 'edit-btn',
  cy: 'playlist-quiz-edition-btn',
};
export const deletePlaylistQuizButtonDataSet = { cy: 'delete-playlist-quiz-btn' };
export const confirmDeletePlaylistQuizButtonDataSet = { cy: 'confirm-delete-playlist-quiz-btn' };
export const dotsButtonDataSet = { cy: 'dots-button' };
export const statisticsDataSet = { 'intercom-target': 'in-app-stats', cy: 'in-app-stats' };
export const shareDataSet = { 'intercom-target': 'share-button', cy: 'share-button' };
export const makeItOwnDataSet = {
  'intercom-target': 'clone-inspiration-vesk',
  cy: 'clone-inspiration-vesk',
};
