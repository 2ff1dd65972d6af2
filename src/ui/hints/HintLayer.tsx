import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { shownHint, type Hint } from './hints';

/** Draws the one hint over everything else. */
export function HintLayer() {
  const hint = shownHint.use();
  return hint && <Bubble key={hint.id} hint={hint} />;
}

const GAP = 8;

function Bubble({ hint: { text, keys, anchor } }: { hint: Hint }) {
  const ref = useRef<View>(null);
  const [place, setPlace] = useState<{ left: number; top: number }>();

  useLayoutEffect(() => {
    const { width, height } = elementOf<Element>(ref.current).getBoundingClientRect();
    const above = anchor.top - GAP - height;
    const across = anchor.left + (anchor.width - width) / 2;
    const left = Math.round(Math.min(Math.max(across, GAP), innerWidth - width - GAP));
    setPlace({ left, top: Math.round(above < GAP ? anchor.bottom + GAP : above) });
  }, [anchor, text]);

  return (
    <View
      ref={ref}
      aria-hidden
      style={[styles.bubble, place ? { transform: at(place) } : styles.unseen]}
    >
      <Text style={styles.text}>{text}</Text>
      {keys !== undefined && <Text style={[styles.text, styles.keys]}>{keys}</Text>}
    </View>
  );
}

const at = ({ left, top }: { left: number; top: number }) => [
  { translateX: left },
  { translateY: top },
];

const styles = StyleSheet.create({
  bubble: {
    position: 'fixed' as 'absolute',
    zIndex: 10,
    top: 0,
    left: 0,
    flexDirection: 'row',
    gap: 8,
    maxWidth: 280,
    paddingVertical: 5,
    paddingHorizontal: 9,
    borderRadius: 7,
    backgroundColor: colors.text,
    pointerEvents: 'none',
  },
  unseen: { opacity: 0 },
  text: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
    lineHeight: 17,
  },
  keys: { flexShrink: 0, color: colors.lightGray9 },
});
