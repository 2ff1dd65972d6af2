export const continueBtnDataSet = { cy: 'CreateVeskInfo-continue-btn' };
