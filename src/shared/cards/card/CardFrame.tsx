import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { inBrowser, isWeb } from '@/platform/os';
import { softShadow } from '@/ui/shadow/softShadow';
import { colors } from '@/ui/theme/theme';
import { CardName } from './CardName';
import { COVER_RADIUS, COVER_RATIO, TEXTS_HEIGHT } from './cardSizes';
import type { Counters } from './counters';
import { CounterStrip } from './CounterStrip';

interface Props {
  name: string;
  counters?: Counters;
  /** The test id of this kind of card. */
  dataSet: { cy: string };
  /** Position in its list, from 0. */
  index: number;
  onPress: () => void;
  /** The picture. */
  cover: ReactNode;
  /** Lies over the cover. Only its buttons may take presses, the rest is the card's. */
  over?: ReactNode;
}

/** What all cards have in common: one press for the whole, with other buttons beside it. */
export function CardFrame({ name, counters, dataSet, index, onPress, cover, over }: Props) {
  const { t } = useTranslation();
  const [isPressed, setPressed] = useState(false);
  const [isHovered, setHovered] = useState(false);
  const shownName = name || t('feedCards.untitled');
  const label = [shownName, ...(counters ?? []).flatMap(counter => counter?.label ?? [])].join(
    ', ',
  );
  return (
    <View
      dataSet={{ 'intercom-target': `feed-item-${index}`, ...dataSet }}
      testID={dataSet.cy}
      style={[styles.card, isPressed && styles.pressed]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onHoverIn={() => setHovered(true)}
        onHoverOut={() => setHovered(false)}
        onPress={onPress}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={styles.content}
      >
        <View style={[styles.cover, isWeb && styles.raised]}>
          <View style={[styles.picture, isHovered && styles.hovered]}>{cover}</View>
        </View>
        <View style={styles.texts}>
          <CardName name={shownName} />
          {counters && <CounterStrip counters={counters} />}
        </View>
      </Pressable>
      <View style={[styles.cover, styles.over]}>{over}</View>
    </View>
  );
}

const eased = (property: string, ms: number) => {
  const transition = { transitionProperty: property, transitionDuration: `${ms}ms` };
  return (inBrowser ? transition : {}) as ViewStyle;
};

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
  raised: softShadow({ distance: 8, offset: [0, 3], color: colors.transparentBlack }),
  over: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    backgroundColor: 'transparent',
    pointerEvents: 'box-none',
  },
  texts: { height: TEXTS_HEIGHT },
});
