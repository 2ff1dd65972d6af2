import { Extrapolation, interpolate } from 'react-native-reanimated';

/**
 * Where a card is drawn, `place` being its distance from the front in cards: 0 is in front, 1 next.
 * `slot` is the width of a card in points, negative where the layout runs from right to left.
 */
export function getStackStyle(place: number, slot: number) {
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

/** On a wide screen the cards lie side by side. */
export function getRowStyle(place: number, slot: number) {
  'worklet';
  const distance = Math.min(Math.abs(place), 2);
  return {
    opacity: interpolate(distance, [0, 1, 2], [1, 0.7, 0.5]),
    transform: [{ translateX: place * slot }, { scale: 1 - 0.1 * distance }],
  };
}
