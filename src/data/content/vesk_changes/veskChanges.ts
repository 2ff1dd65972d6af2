import { createAction } from '@reduxjs/toolkit';
import type { VeskSettingsRecord } from '@/data/content/open_vesk/createVeskState';

// What a creator changes of the vesk itself, on the final screen and on the edit hub.

export const renameVesk = createAction<{
  subject: string;
  /** The screen's name in tracked events. */
  from: string;
}>('VESK_CHANGES/renameVesk');

export const changeVeskSettings = createAction<Partial<VeskSettingsRecord>>(
  'VESK_CHANGES/changeVeskSettings',
);

export const changeVeskCover = createAction<{
  /** A picture of the device, or the address of a stock photo. */
  picture: { uri: string | Blob; type?: string } | { url: string };
  /** Where it was chosen, as error records name it. */
  screen: 'VeskCreated' | 'EditMain';
}>('VESK_CHANGES/changeVeskCover');
