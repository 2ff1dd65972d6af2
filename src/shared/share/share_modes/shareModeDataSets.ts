export const changeSharingModeDataSet = { cy: 'change-sharing-mode-button' };
export const accessCodeDataSet = { cy: 'access-code' };
