import { createAction } from '@reduxjs/toolkit';

/**
 * Sent after each sign-in and sign-out: the device registers for push messages, if it may, under
 * whoever is signed in then.
 */
export const initializeNotifications = createAction('accounts/initializeNotifications');
