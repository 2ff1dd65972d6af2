import { useContext } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { ModalSwipeContext } from './useModalSwipe';

/**
 * The part of a modal by which it can be swiped away: a title bar or a handle. Not the whole sheet,
 * or dragging over its list would close it.
 */
export function ModalSwipeArea({ style, ...props }: ViewProps) {
  return <View {...useContext(ModalSwipeContext)} style={[draggable, style]} {...props} />;
}

// Else the browser would take the touch for scrolling, and the mouse would select the title.
const draggable = (inBrowser ? { touchAction: 'none', userSelect: 'none' } : undefined) as
  ViewStyle | undefined;
