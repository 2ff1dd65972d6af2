import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Screen readers of phones find an opened panel by themselves, as all else is hidden from them. */
export function useFocusInside(_panel: RefObject<View | null>, _isOpen: boolean) {}
