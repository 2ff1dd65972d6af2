import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
import { LEAVING_MS } from './toastList';
import type { ToastMotionProps } from './ToastMotionProps';

const away = { opacity: 0, transform: 'translateY(-24px)' };
const here = { opacity: 1, transform: 'none' };

export function ToastMotion({ isLeaving, children }: ToastMotionProps) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    const element = elementOf(ref.current);
    element.animate(isLeaving ? [here, away] : [away, here], {
      duration: LEAVING_MS,
      easing: 'ease-out',
      fill: isLeaving ? 'forwards' : 'none',
    });
  }, [isLeaving]);
  return (
    <View ref={ref} pointerEvents="box-none">
      {children}
    </View>
  );
}
