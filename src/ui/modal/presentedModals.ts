import { createOverlayList } from '@/ui/overlays/overlayList';
import type { PresentedModal } from './modalSettings';

/** What the host draws. The order of modals is the store's: here is one at a time. */
export const presentedModals = createOverlayList<PresentedModal>();
