import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent } from 'react-native';
import { useDispatch } from 'react-redux';
import { moving } from '@/platform/motion/reducedMotion';
import { log } from '@/core/activity/appActivitySlice';

const MOVE_MS = 200;
/** A touch that moves less, in points, is a press. */
const DRAG_START = 8;

interface Heights {
  expanded: number;
  collapsed: number;
}

/** Two heights; a press on the header changes between them, the end of a drag chooses one. */
export function useBottomSheet(isVisibleInitial: boolean, { expanded, collapsed }: Heights) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(isVisibleInitial);
  const target = isOpen ? expanded : collapsed;
  const [height] = useState(() => new Animated.Value(target));

  useEffect(() => {
    const move = Animated.timing(height, {
      toValue: target,
      duration: moving(MOVE_MS),
      easing: Easing.linear,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [height, target]);

  const open = () => {
    dispatch(log({ event: 'BottomSheet: handleOpenBottomSheet' }));
    setIsOpen(true);
  };
  const close = () => {
    dispatch(log({ event: 'BottomSheet: handleCloseBottomSheet' }));
    setIsOpen(false);
  };

  const drag = useRef({ x: 0, y: 0, isUnderWay: false });
  const dragHandlers = {
    onStartShouldSetResponderCapture({
      nativeEvent: { pageX: x, pageY: y },
    }: GestureResponderEvent) {
      drag.current = { x, y, isUnderWay: false };
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      Math.hypot(pageX - drag.current.x, pageY - drag.current.y) > DRAG_START,
    onResponderGrant() {
      drag.current.isUnderWay = true;
    },
    onResponderRelease({ nativeEvent: { pageY } }: GestureResponderEvent) {
      if (pageY < drag.current.y) open();
      else close();
    },
  };

  const toggle = () => {
    // In a browser a drag that ends on the header counts as a click as well.
    if (drag.current.isUnderWay) drag.current.isUnderWay = false;
    else if (isOpen) close();
    else open();
  };

  return { isOpen, height, close, toggle, dragHandlers };
}
