import { createAction } from '@reduxjs/toolkit';

/** Whether the playlist in work is public; the server is told at once. */
export const changeIsPublic = createAction<boolean>('PLAYLIST_CHANGES/changeIsPublic');
