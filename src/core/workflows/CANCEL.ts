/**
 * A promise with a function under this name is told when the workflow that waits for it is
 * cancelled. redux-saga's own export of it is lost in web builds, where unused code is left out.
 */
export const CANCEL = '@@redux-saga/CANCEL_PROMISE';
