import { useNavigationState } from '@react-navigation/native';
import { useState } from 'react';

/** Whether the caller's screen is the uppermost of its own stack. */
export function useIsCurrentScreen() {
  const lastIndex = useNavigationState(state => state.routes.length - 1);
  const [ownIndex] = useState(lastIndex);
  return lastIndex === ownIndex;
}
