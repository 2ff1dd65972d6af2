import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { startVeskCreationFlowFromInspirationVesk } from '@/flows/starters/startFlows';
import { EDeepLinkSection } from '@/flows/starters/stepRoutes';

/** Begins a new vesk with a copy. Its flow takes the place of the preview. */
export function useMakeItOwn(veskId: number | null) {
  const isFocused = useIsFocused();
  const [isLoading, setIsLoading] = useState(false);
  const makeItOwn = () => {
    if (!isFocused || isLoading || !veskId) return;
    setIsLoading(true);
    startVeskCreationFlowFromInspirationVesk({
      veskId,
      section: EDeepLinkSection.INTRO,
      onError: () => setIsLoading(false),
    });
  };
  return { isLoading, makeItOwn };
}
