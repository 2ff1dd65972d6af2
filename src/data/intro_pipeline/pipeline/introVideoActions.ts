import { createAction } from '@reduxjs/toolkit';

/** Uploads a video again that did not arrive: of this process, else that of the intro in front. */
export const retryIntroVideo = createAction<string | undefined>('INTRO_PIPELINE/retryIntroVideo');
