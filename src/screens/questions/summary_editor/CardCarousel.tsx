import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, PointerType } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
  Extrapolation,
  interpolate,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getIsRtl } from '@/core/texts/i18n';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';

interface Props {
  /** One for each card, in order. */
  keys: readonly (string | number | undefined)[];
  activeIndex: number;
  onSwipe: (index: number) => void;
  renderCard: (index: number) => ReactNode;
}

const CARD_WIDTH = calcWidth(327);
/** Between the first card and the edge. */
const MARGIN = 24;
const MOVE = { duration: 280 };
/** In cards per second: a flick counts as a whole card. */
const FLICK = 1.2;

/** Cards of which one is in front. A swipe brings the one before or after it there. */
export function CardCarousel({ keys, activeIndex, onSwipe, renderCard }: Props) {
  const position = useSharedValue(activeIndex);
  useEffect(() => {
    position.set(withTiming(activeIndex, MOVE));
  }, [position, activeIndex]);

  const slot = getIsRtl() ? -CARD_WIDTH : CARD_WIDTH;
  const last = keys.length - 1;
  // So many cards have room on either side of the middle one.
  const width = useContentWidth();
  const beside = Math.max(0, ((width - 2 * MARGIN) / CARD_WIDTH - 1) / 2);
  const swipe = Gesture.Pan()
    .activeOffsetX([-12, 12])
    .failOffsetY([-12, 12])
    .onUpdate(({ translationX, pointerType }) => {
      // It selects text instead; the web app's cards can be clicked.
      if (isWeb && pointerType === PointerType.MOUSE) return;
      position.set(Math.min(last + 0.3, Math.max(-0.3, activeIndex - translationX / slot)));
    })
    .onEnd(({ velocityX, pointerType }) => {
      if (isWeb && pointerType === PointerType.MOUSE) return;
      const speed = -velocityX / slot;
      const moved = position.get() - activeIndex;
      const steps = Math.abs(speed) > FLICK ? Math.sign(speed) : Math.round(moved);
      const target = Math.min(last, Math.max(0, activeIndex + steps));
      position.set(withTiming(target, MOVE));
      scheduleOnRN(onSwipe, target);
    });

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y" userSelect="auto" enableContextMenu>
      <View collapsable={false} style={[styles.cards, { width }]}>
        {keys.map((key, index) => (
          <Slide
            key={key}
            index={index}
            layer={isWeb ? -Math.abs(index - activeIndex) : -index}
            position={position}
            slot={slot}
            last={last}
            beside={beside}
          >
            {renderCard(index)}
          </Slide>
        ))}
      </View>
    </GestureDetector>
  );
}

interface SlideProps {
  index: number;
  /** Which one lies above the others where they overlap. */
  layer: number;
  position: SharedValue<number>;
  slot: number;
  last: number;
  beside: number;
  children: ReactNode;
}

function Slide({ index, layer, position, slot, last, beside, children }: SlideProps) {
  // Cards move up when one before them is deleted, and make room for a new one.
  const place = useSharedValue(index);
  useEffect(() => {
    place.set(withTiming(index, MOVE));
  }, [place, index]);
  const moved = useAnimatedStyle(() => {
    const distance = place.get() - position.get();
    if (!isWeb) return getStackStyle(distance, slot);
    const middle = getMiddle(position.get(), last, beside) - position.get();
    return getRowStyle(distance, (getRowPlace(distance) - getRowPlace(middle)) * slot);
  });
  return (
    <Animated.View style={[styles.slide, { zIndex: MOST_LAYERS + layer }, moved]}>
      {children}
    </Animated.View>
  );
}

const MOST_LAYERS = 100;

/**
 * Where a card is drawn, `place` being its distance from the front in cards: 0 is in front, 1 next.
 * `slot` is the width of a card in points, negative where the layout runs from right to left.
 */
function getStackStyle(place: number, slot: number) {
  'worklet';
  const along = (values: number[]) =>
    interpolate(place, [-1, 0, 1, 2], values, Extrapolation.CLAMP);
  const side = Math.sign(slot);
  return {
    // Of the cards behind only two show.
    opacity: place > 2 ? Math.max(0, 1.2 - 0.4 * place) : along([0.75, 1, 0.6, 0.4]),
    transform: [
      { translateX: place < 0 ? place * slot : side * along([0, 0, 40, 66]) },
      { rotate: `${side * along([0, 0, 5, 8])}deg` },
      { scale: along([0.96, 1, 0.85, 0.7]) },
    ],
  };
}

/** Which place of the row stands in the middle: no side is left empty as long as there are cards for it. */
function getMiddle(position: number, last: number, beside: number) {
  'worklet';
  if (last <= 2 * beside) return last / 2;
  return Math.min(Math.max(position, beside), last - beside);
}

/** Cards further away are smaller, and so stand closer together: the gaps between them are the same. */
function getRowPlace(distance: number) {
  'worklet';
  const far = interpolate(Math.abs(distance), [0, 1, 2, 3], [0, 1, 1.9, 2.75]);
  return Math.sign(distance) * far;
}

/** On a wide screen the cards lie side by side. */
function getRowStyle(place: number, translateX: number) {
  'worklet';
  const distance = Math.min(Math.abs(place), 2);
  return {
    opacity: interpolate(distance, [0, 1, 2], [1, 0.7, 0.5]),
    transform: [{ translateX }, { scale: 1 - 0.1 * distance }],
  };
}

const styles = StyleSheet.create({
  // A swipe counts where the cards are, which is beside the column of the step, too.
  cards: { alignSelf: 'center', height: calcHeight(276), alignItems: 'center', zIndex: 0 },
  slide: { position: 'absolute', top: 0 },
});
