import type { Action } from '@reduxjs/toolkit';
import { addToast } from './toastList';

/** Shows a short notice: "Link copied". With `open` it has a button for that. */
export const toast = (text: string, open?: Action) => addToast('notice', { text, open });
