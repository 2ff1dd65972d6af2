import { useEffect, useState } from 'react';
import { PanResponder, type ViewProps } from 'react-native';
import type { DragHandlers } from './dragHandlers';

/** The responder has to outlive the redraws that its own moves cause. */
function createDrag(handlers: DragHandlers) {
  let latest = handlers;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => latest.onStart?.(),
    onPanResponderMove: (_, { dx, dy }) => latest.onMove(dx, dy),
    onPanResponderRelease: () => latest.onEnd?.(),
    onPanResponderTerminate: () => latest.onEnd?.(),
  });
  return {
    panHandlers,
    follow(next: DragHandlers) {
      latest = next;
    },
  };
}

/** Props for a view that is dragged with a finger or the mouse. */
export function useDrag(handlers: DragHandlers): ViewProps {
  const [drag] = useState(() => createDrag(handlers));
  useEffect(() => drag.follow(handlers));
  return drag.panHandlers;
}
