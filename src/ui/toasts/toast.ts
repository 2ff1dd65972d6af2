import { addToast } from './toastList';

/** Shows a short notice: "Link copied". */
export const toast = (text: string) => addToast('notice', { text });
