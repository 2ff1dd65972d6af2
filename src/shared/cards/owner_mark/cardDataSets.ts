/** By these, tests find the cards and the filters of the home. */
export const selectVeskItemDataSet = { cy: 'select-vesk-item' };
export const selectPlaylistItemDataSet = { cy: 'select-playlist-item' };
export const selectQuizItemDataSet = { cy: 'select-quiz-item' };
export const sortingType = { cy: 'sorting-stye-button' };
export const typeSelected = { cy: 'type-selected-button' };
