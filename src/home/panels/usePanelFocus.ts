import { useRef } from 'react';
import type { View } from 'react-native';

/** Phones have no focus to move. */
export const usePanelFocus = (_isOpen: boolean) => useRef<View>(null);
