export const emailButtonDataSet = { cy: 'email-button' };
export const passwordButtonDataset = { cy: 'password-button' };
