/** For product tours and tests. */
export const navigateHomeDataSet = {
  'intercom-target': 'my-vesks-tab',
  cy: 'my-vesks-tab-button',
};
export const profileDataSet = { 'intercom-target': 'profile', cy: 'drawer-content-profile-btn' };
