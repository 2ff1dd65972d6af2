import { createAction } from '@reduxjs/toolkit';

/** Uploads a video again that did not arrive: of this process, else that of the intro in front. */
export const retryIntroVideo = createAction<string | undefined>('INTRO_PIPELINE/retryIntroVideo');

/** The film of the vesk in front is made again, of its timeline video as it is now. */
export const remakeFilm = createAction<string>('INTRO_PIPELINE/remakeFilm');
