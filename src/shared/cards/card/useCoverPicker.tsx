import { useCallback, useState } from 'react';
import { lazyOverlay } from '@/ui/lazy/lazyOverlay';
import type { CoverOwner } from './CoverPicker';

const CoverPicker = lazyOverlay(() => import('./CoverPicker').then(part => part.CoverPicker));

/** Has a picture chosen and makes it the cover of the card that it was opened for. */
export function useCoverPicker() {
  const [card, setCard] = useState<CoverOwner>();
  return {
    // Another record each time: a second press opens it again.
    open: useCallback(({ content_type, id }: CoverOwner) => setCard({ content_type, id }), []),
    dialogs: card && <CoverPicker card={card} />,
  };
}
