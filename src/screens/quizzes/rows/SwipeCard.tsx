import { useMemo, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { getIsRtl } from '@/core/texts/i18n';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { fontSizes } from '@/ui/theme/theme';

/** Points before a movement counts as a swipe; to a side without an aim there is none. */
const START = 12;
const NEVER = 10_000;
const OPTIONS_WIDTH = calcWidth(104);

/** Swiped in reading direction, the card uncovers the way to delete it. */
export function SwipeCard({ onDelete, children }: { onDelete: () => void; children: ReactNode }) {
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
      <VeskOptions dragX={dragX} isCovered={!isOpen} onDelete={onDelete} />
      <GestureDetector gesture={pan}>
        <Animated.View style={moved}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
}

interface OptionsProps {
  /** How far the card has moved, in points. */
  dragX: SharedValue<number>;
  onDelete: () => void;
  /** A covered panel can't be reached by keyboard. */
  isCovered: boolean;
}

/** What a swipe uncovers beside a question. */
function VeskOptions({ dragX, onDelete, isCovered }: OptionsProps) {
  const { t } = useTranslation();
  const revealed = useAnimatedStyle(() => ({
    opacity: interpolate(dragX.get(), [0, OPTIONS_WIDTH], [0, 1], 'clamp'),
  }));
  return (
    <Animated.View aria-hidden={isCovered} style={[styles.panel, revealed]}>
      <LinkButton
        isDangerous
        disabled={isCovered}
        fontSize={fontSizes.s15}
        label={t('common.delete')}
        onPress={onDelete}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: OPTIONS_WIDTH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
});
