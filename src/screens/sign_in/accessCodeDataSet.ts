export const accessCodeDataSet = { cy: 'access-code' };
