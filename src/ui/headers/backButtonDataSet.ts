export const backButtonDataSet = { cy: 'back-button-header' };
