export const deleteButtonDataSet = { cy: 'delete-btn' };
export const replaceIntroDataset = { cy: 'replace-intro-btn' };
export const confirmDeleteQuestionDataset = { cy: 'confirm-delete-question' };
