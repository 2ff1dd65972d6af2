/** Of the button that sends the e-mail form or the access code. */
export const continueButtonDataSet = { cy: 'continue-button-sign-in' };
