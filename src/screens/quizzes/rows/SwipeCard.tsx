import { useMemo, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { getIsRtl } from '@/core/texts/i18n';
import { OPTIONS_WIDTH, VeskOptions } from './VeskOptions';

/** Points before a movement counts as a swipe; to a side without an aim there is none. */
const START = 12;
const NEVER = 10_000;

/** Swiped in reading direction, the card uncovers the way to delete it. */
export function SwipeCard({ onDelete, children }: { onDelete: () => void; children: ReactNode }) {
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const direction = getIsRtl() ? -1 : 1;
  const dragX = useSharedValue(0);

  const pan = useMemo(() => {
    const rest = isOpen ? OPTIONS_WIDTH : 0;
    const isToRight = isOpen !== direction > 0;
    return Gesture.Pan()
      .runOnJS(true)
      .activeOffsetX(isToRight ? [-NEVER, START] : [-START, NEVER])
      .failOffsetY([-START, START])
      .onUpdate(({ translationX }) => {
        dragX.set(Math.min(Math.max(rest + direction * translationX, 0), OPTIONS_WIDTH));
      })
      .onFinalize(() => {
        const isFar = Math.abs(dragX.get() - rest) > OPTIONS_WIDTH / 3;
        const opens = isFar !== isOpen;
        dragX.set(withTiming(opens ? OPTIONS_WIDTH : 0, { duration: 160 }));
        setIsOpen(opens);
      });
  }, [direction, dragX, isOpen]);

  const moved = useAnimatedStyle(() => ({
    transform: [{ translateX: direction * dragX.get() }],
  }));

  return (
    <View style={styles.frame}>
      <VeskOptions t={t} dragX={dragX} isCovered={!isOpen} onDelete={onDelete} />
      <GestureDetector gesture={pan}>
        <Animated.View style={moved}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
