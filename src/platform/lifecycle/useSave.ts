import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

/** What a save calls at its end, one of the two. */
export interface SaveEnds {
  callback: () => void;
  onError: () => void;
}

/**
 * A save as its screen sees it: busy until it has ended, and then on, unless its maker has gone
 * elsewhere. The save itself doesn't need the screen.
 */
export function useSave() {
  const navigation = useNavigation();
  const [isSaving, setIsSaving] = useState(false);
  const save = (begin: (ends: SaveEnds) => void, leadOn: () => void) => {
    const end = (act?: () => void) => () => {
      setIsSaving(false);
      if (navigation.isFocused()) act?.();
    };
    setIsSaving(true);
    begin({ callback: end(leadOn), onError: end() });
  };
  return { isSaving, save };
}
