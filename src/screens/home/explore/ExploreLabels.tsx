import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { getIsRtl } from '@/core/texts/i18n';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { getGridInset } from '@/shared/cards/grid/gridLayout';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { isSameTab, type InspirationTab } from './buildInspirationTabs';

interface Props {
  tabs: readonly InspirationTab[];
  selectedTabs: readonly InspirationTab[];
  toggleTabIsSelected: (tab: InspirationTab) => void;
  selectAllTabs: () => void;
  showSecondTitle: boolean;
}

/** The tags by which the explore list is narrowed, and a line that says what to do with it. */
export function ExploreLabels({
  tabs,
  selectedTabs,
  toggleTabIsSelected,
  selectAllTabs,
  showSecondTitle,
}: Props) {
  const { t } = useTranslation();
  const inset = getGridInset(useContentWidth());
  const { strip, scrollToStart, goBack, goOn } = useStripScrolling();
  const isAll = selectedTabs.length === 0;
  const showAll = useEffectEvent(scrollToStart);
  useEffect(() => {
    if (isAll) showAll();
  }, [isAll]);

  return (
    <View>
      <View style={styles.strip}>
        <ScrollView
          horizontal
          contentContainerStyle={[styles.labels, { paddingHorizontal: inset }]}
          showsHorizontalScrollIndicator={false}
          {...strip}
        >
          <GenericLabel
            isPressed={isAll}
            onPress={selectAllTabs}
            text={t('inpirationVesksTabs.all')}
          />
          {tabs.map(tab => (
            <GenericLabel
              key={`${tab.type} ${tab.id}`}
              isPressed={selectedTabs.some(selected => isSameTab(selected, tab))}
              onPress={() => toggleTabIsSelected(tab)}
              text={t(`inpirationVesksTabs.${tab.type}.${tab.id}`, {
                defaultValue: asWords(tab.id),
              })}
            />
          ))}
        </ScrollView>
        {isWeb && goBack && <Arrow isBack label={t('homeScreen.earlierTopics')} onPress={goBack} />}
        {isWeb && goOn && <Arrow label={t('homeScreen.moreTopics')} onPress={goOn} />}
      </View>
      {showSecondTitle && (
        <View style={styles.titleLine}>
          <Text style={styles.title}>{t('homeScreen.exploreTitle')}</Text>
          {isWeb && <PointingArrow />}
        </View>
      )}
    </View>
  );
}

/** New tags may be in use before they have a text: "first_aid" reads "First aid". */
const asWords = (id: string) => {
  const words = id.replace(/[_-]+/g, ' ');
  return words.charAt(0).toUpperCase() + words.slice(1);
};

interface LabelProps {
  isPressed: boolean;
  text: string;
  onPress: () => void;
}

/** A word that can be switched on and off. */
function GenericLabel({ isPressed, text, onPress }: LabelProps) {
  return (
    <Touchable
      aria-pressed={isPressed}
      hitSlop={{ top: 8, bottom: 8 }}
      onPress={onPress}
      style={[styles.label, isPressed && styles.pressed]}
    >
      <Text style={[styles.text, isPressed && styles.pressedText]}>{text}</Text>
    </Touchable>
  );
}

/** From the title line to what it speaks of. */
const PointingArrow = () => (
  <Mirrored>
    <Svg aria-hidden width={30} height={26} viewBox="0 0 30 26" fill="none">
      <Path
        d="M3 6c9-4 18 0 20 13M16 14l7 7 4-9"
        stroke={colors.backgroundPurple}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={2}
      />
    </Svg>
  </Mirrored>
);

interface ArrowProps {
  isBack?: boolean;
  label: string;
  onPress: () => void;
}

const Arrow = ({ isBack = false, label, onPress }: ArrowProps) => (
  <Touchable
    accessibilityLabel={label}
    onPress={onPress}
    style={[styles.arrow, isBack ? styles.back : styles.on]}
  >
    <View style={isBack && styles.turned}>
      <ChevronRightIcon />
    </View>
  </Touchable>
);

/** Where a strip that scrolls sideways stands, and ways to move it. */
function useStripScrolling() {
  const ref = useRef<ScrollView>(null);
  // Distances from the strip's start, in the reading direction.
  const [offset, setOffset] = useState(0);
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  const scrollTo = (start: number) => {
    // Browsers count to the left of the start from 0 down.
    const x = Math.max(0, Math.min(start, contentWidth - width));
    ref.current?.scrollTo({ x: getIsRtl() ? -x : x, animated: true });
  };
  const step = width * 0.7;
  return {
    strip: {
      ref,
      onContentSizeChange: setContentWidth,
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { width: number } } }) =>
        setWidth(nativeEvent.layout.width),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setOffset(Math.abs(nativeEvent.contentOffset.x)),
      scrollEventThrottle: 100,
    },
    scrollToStart: () => scrollTo(0),
    goBack: offset > 1 ? () => scrollTo(offset - step) : undefined,
    goOn: offset + width < contentWidth - 1 ? () => scrollTo(offset + step) : undefined,
  };
}

const styles = StyleSheet.create({
  strip: { height: 50 },
  labels: { alignItems: 'center', gap: 10 },
  label: {
    height: 30,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: 15,
    backgroundColor: colors.white,
  },
  pressed: { borderColor: colors.white, backgroundColor: colors.primaryBlue },
  text: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
  },
  pressedText: { color: colors.white },
  arrow: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
    outlineOffset: -6,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  back: { start: 0 },
  on: { end: 0 },
  turned: { transform: [{ rotate: '180deg' }] },
  titleLine: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    marginTop: calcHeight(2),
    marginBottom: calcHeight(10),
  },
  title: {
    color: tones.secondaryText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
});
