import { useState, type ReactNode, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { inBrowser, isWeb } from '@/platform/os';
import { useTap } from '@/ui/buttons/useTap';
import { useDrawingHint } from '@/ui/hints/hints';
import { calcFontSize, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';
import { COVER_RADIUS, COVER_RATIO, NAME_HEIGHT, TEXTS_HEIGHT } from './cardSizes';
import type { Counter, Counters } from './counters';

interface Props {
  name: string;
  /** What it is, or how it stands: the cover shows it, screen readers hear it. */
  state?: string;
  counters?: Counters;
  /** The test id of this kind of card. */
  dataSet: { cy: string };
  /** Position in its list, from 0. */
  index: number;
  /** The card is there to be chosen. */
  isChosen?: boolean;
  onPress: () => void;
  /** The picture. */
  cover: ReactNode;
  /** Lies over the cover. Only its buttons may take presses, the rest is the card's. */
  over?: ReactNode;
}

/** What all cards have in common: one press for the whole, with other buttons beside it. */
export function CardFrame({
  name,
  state,
  counters,
  dataSet,
  index,
  isChosen,
  onPress,
  cover,
  over,
}: Props) {
  const { t } = useTranslation();
  const tap = useTap(onPress);
  const [isPressed, setPressed] = useState(false);
  const [isHovered, setHovered] = useState(false);
  const shownName = name || t('feedCards.untitled');
  const counts = counters?.flatMap(counter => counter?.label ?? []) ?? [];
  const label = [shownName, state, ...counts].filter(Boolean).join(', ');
  return (
    <View
      dataSet={{ 'intercom-target': `feed-item-${index}`, ...dataSet }}
      testID={dataSet.cy}
      style={[styles.card, isPressed && styles.pressed]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        {...(inBrowser ? { 'aria-pressed': isChosen } : { 'aria-selected': isChosen })}
        onHoverIn={() => setHovered(true)}
        onHoverOut={() => setHovered(false)}
        onPress={tap}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={styles.content}
      >
        <View style={[styles.cover, isWeb && styles.raised]}>
          <View style={[styles.picture, isHovered && styles.hovered]}>{cover}</View>
        </View>
        <View style={{ height: counters ? TEXTS_HEIGHT : NAME_HEIGHT }}>
          <CardName name={shownName} />
          {counters && <CounterStrip counters={counters} />}
        </View>
      </Pressable>
      {/* Its buttons say what to do, the group of what. */}
      <View role="group" aria-label={shownName} style={[styles.cover, styles.over]}>
        {over}
      </View>
    </View>
  );
}

const eased = (property: string, ms: number) => {
  const transition = { transitionProperty: property, transitionDuration: `${ms}ms` };
  return (inBrowser ? transition : {}) as ViewStyle;
};

/** Two lines at most, so that all cards of a row end alike; screen readers get the whole name. */
const CardName = memo(function CardName({ name }: { name: string }) {
  return (
    <CustomText numberOfLines={2} style={styles.name}>
      {name}
    </CustomText>
  );
});

const CounterStrip = memo(function CounterStrip({ counters }: { counters: Counters }) {
  return (
    <View style={styles.strip}>
      {counters.map((counter, place) => (
        <CounterSlot key={place} counter={counter} />
      ))}
    </View>
  );
});

function CounterSlot({ counter }: { counter: Counter | null }) {
  const hint = useDrawingHint(counter?.label ?? '');
  return (
    <View {...(counter && hint)} style={styles.slot}>
      {counter && <Text style={styles.number}>{counter.text}</Text>}
      {counter?.icon}
    </View>
  );
}

const LINE = calcFontSize(isWeb ? 18 : 15);

const styles = StyleSheet.create({
  card: eased('opacity', 120),
  picture: { ...StyleSheet.absoluteFill, ...eased('transform', 300) },
  hovered: { transform: [{ scale: 1.04 }] },
  pressed: { opacity: 0.6 },
  content: { borderRadius: COVER_RADIUS },
  cover: {
    aspectRatio: COVER_RATIO,
    borderRadius: COVER_RADIUS,
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
  },
  raised: createShadow({ distance: 8, offset: [0, 3], color: colors.transparentBlack }),
  over: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    backgroundColor: 'transparent',
    pointerEvents: 'box-none',
  },
  name: {
    marginTop: calcWidth(isWeb ? 8 : 6),
    marginHorizontal: calcWidth(4),
    fontFamily: fontFamilies.ArimoBold,
    fontSize: isWeb ? fontSizes.s14 : fontSizes.s12,
    lineHeight: LINE,
    // With one line, too: the counters of a row stand at one height.
    minHeight: 2 * LINE,
  },
  // Each number takes the room that it needs.
  strip: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 4,
    marginTop: calcWidth(4),
    marginHorizontal: calcWidth(4),
  },
  slot: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 20 },
  number: { color: colors.text, fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s12 },
});
