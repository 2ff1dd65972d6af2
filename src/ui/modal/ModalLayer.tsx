import { useEffect, useRef, useState } from 'react';
import {
  AccessibilityInfo,
  Animated,
  Easing,
  KeyboardAvoidingView,
  StyleSheet,
  useAnimatedValue,
  useWindowDimensions,
  View,
} from 'react-native';
import { moving } from '@/platform/motion/reducedMotion';
import { findHeadingSince } from '@/ui/text/headings';
import { awayLook } from './modalAnimations';
import { TooltipHost } from '@/ui/tooltip/TooltipHost';
import { ModalBackdrop } from './ModalBackdrop';
import { modalTimes, type PresentedModal } from './modalSettings';
import { useModalExits } from './useModalExits';
import { ModalSwipeContext, useModalSwipe } from './useModalSwipe';

function useWay(isVisible: boolean, times: { in: number; out: number }) {
  const way = useAnimatedValue(0);
  const duration = moving(isVisible ? times.in : times.out);
  useEffect(() => {
    Animated.timing(way, {
      toValue: isVisible ? 1 : 0,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [way, isVisible, duration]);
  return way;
}

/** The modal is a plain view, of which phones don't tell their screen readers. */
function useReadFirst(isSettled: boolean) {
  const [since] = useState(() => Date.now());
  const content = useRef<View>(null);
  useEffect(() => {
    const first = findHeadingSince(since) ?? content.current;
    if (isSettled && first) AccessibilityInfo.sendAccessibilityEvent(first, 'focus');
  }, [isSettled, since]);
  return content;
}

/** Draws one modal; animations on the native driver move it. */
export function ModalLayer(modal: PresentedModal) {
  const { isVisible, animationIn = 'slideInUp', animationOut = animationIn } = modal;
  const { width, height } = useWindowDimensions();
  const { escape, pressBackdrop } = useModalExits(modal);
  const content = useReadFirst(modal.isSettled);

  const times = modalTimes(modal);
  const backdropWay = useWay(isVisible, times.backdrop);
  const way = useWay(isVisible, times.content);
  const away = awayLook(isVisible ? animationIn : animationOut);
  const between = (from: number, to: number) =>
    way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  const dragged = useAnimatedValue(0);
  const swipe = useModalSwipe({
    ...modal,
    drag: distance => dragged.setValue(distance),
    letGo: () =>
      Animated.timing(dragged, { toValue: 0, duration: 200, useNativeDriver: true }).start(),
  });

  return (
    <View style={StyleSheet.absoluteFill} accessibilityViewIsModal onAccessibilityEscape={escape}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: backdropWay }]}>
        <ModalBackdrop {...modal} onPress={pressBackdrop} />
      </Animated.View>
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.fill}>
        <Animated.View
          ref={content}
          accessibilityLabel={modal.accessibilityLabel}
          dataSet={modal.dataSet}
          testID={modal.dataSet?.cy}
          pointerEvents={isVisible ? 'box-none' : 'none'}
          style={[
            styles.content,
            modal.style,
            {
              opacity: between(away.opacity, 1),
              transform: [
                { translateX: between(away.x * width, 0) },
                { translateY: Animated.add(between(away.y * height, 0), dragged) },
                { scale: between(away.scale, 1) },
              ],
            },
          ]}
        >
          <ModalSwipeContext value={swipe}>
            <TooltipHost>{modal.children}</TooltipHost>
          </ModalSwipeContext>
        </Animated.View>
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, justifyContent: 'center' },
});
