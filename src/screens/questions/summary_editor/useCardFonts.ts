import { useEffect, useState } from 'react';
import { loadFonts } from '@/ui/theme/fonts';

/** The fonts that only the cards are set in. Whether they are there. */
export function useCardFonts(): boolean {
  const [areReady, setAreReady] = useState(false);
  useEffect(() => {
    loadFonts('FrankRuhlLibreRegular', 'FredokaRegular', 'AmaticSCRegular').then(
      () => setAreReady(true),
      () => undefined, // The system's font stays.
    );
  }, []);
  return areReady;
}
