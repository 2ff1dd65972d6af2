import { createAction } from '@reduxjs/toolkit';

/** The timeline editor opens with this video. */
export const loadVideo = createAction<{ videoId: string }>('VIDEO_EDITOR/loadVideo');

/** The creator is done with the timeline video: the intro pipeline makes it the vesk's intro. */
export const webVideoExport = createAction('VIDEO_EDITOR/webVideoExport');
