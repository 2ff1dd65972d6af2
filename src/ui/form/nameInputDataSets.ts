export const nameInputDataSet = { cy: 'name-input' };
export const nameInputAcceptDataSet = { cy: 'name-input-accept' };
export const nameLabel = { cy: 'name-label' };
export const veskCreatedcontinueBtnDataSet = { cy: 'VeskCreated-continue-btn' };
