import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { Children, useLayoutEffect, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getIsRtl } from '@/core/texts/i18n';
import { inBrowser } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackButton } from '@/ui/headers/BackButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { usePageWidth } from './usePageWidth';

const dotsButtonDataSet = { cy: 'dots-button' };

const STARTS_AT = 8;

interface Pages {
  next: () => void;
  previous: () => void;
}

function createSwipe() {
  let pages: Pages | undefined;
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) =>
      Math.abs(dx) > STARTS_AT && Math.abs(dx) > Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      // The next page waits where the text runs to.
      const distance = getIsRtl() ? -dx : dx;
      if (distance < 0) pages?.next();
      else pages?.previous();
    },
  });
  return { panHandlers, update: (to: Pages) => void (pages = to) };
}

/** Swipes sideways turn the pages. */
function usePageSwipe(pages: Pages) {
  const [{ panHandlers, update }] = useState(createSwipe);
  useLayoutEffect(() => update(pages));
  return panHandlers;
}

interface Props {
  onClose?: () => void;
  /** The pages, in their order. */
  children?: ReactNode;
}

/** The bar under a preview: back, and one or two pages of buttons. */
export function PreviewControlPanel({ onClose, children }: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const width = usePageWidth();
  const pages = Children.toArray(children);
  const lastPage = Math.max(pages.length - 1, 0);
  const [asked, setAsked] = useState(0);
  // A page may go while it shows, as with the right to edit.
  const page = Math.min(asked, lastPage);
  const next = () => setAsked(Math.min(page + 1, lastPage));
  const previous = () => setAsked(Math.max(page - 1, 0));
  const swipe = usePageSwipe({ next, previous });
  const hasMore = lastPage > 0;

  return (
    <View style={[styles.bar, { paddingBottom: bottom + SPACE }]}>
      <BackButton onPress={onClose} />
      <View style={[styles.window, { width: hasMore ? width : width + calcWidth(30) }]} {...swipe}>
        <Transition
          states={Array.from({ length: lastPage + 1 }, (_, index) => ({
            marginStart: -width * index,
          }))}
          state={page}
          style={styles.strip}
        >
          {pages.map((content, index) => (
            <View
              key={index}
              accessibilityElementsHidden={index !== page}
              importantForAccessibility={index === page ? 'auto' : 'no-hide-descendants'}
              style={index !== page && styles.away}
            >
              {content}
            </View>
          ))}
        </Transition>
      </View>
      {hasMore && (
        <Touchable
          accessibilityLabel={t('controlPanel.more')}
          aria-expanded={page > 0}
          dataSet={dotsButtonDataSet}
          onPress={page < lastPage ? next : previous}
          style={styles.dots}
        >
          <Ellipsis
            size={calcWidth(24)}
            color={page > 0 ? colors.primaryBlue : colors.gray19}
            strokeWidth={2.5}
          />
        </Touchable>
      )}
    </View>
  );
}

const SPACE = calcHeight(8);

// Out of the keyboard's way, once it has slid out of sight.
const away = (
  inBrowser
    ? { visibility: 'hidden', transitionProperty: 'visibility', transitionDuration: '250ms' }
    : undefined
) as ViewStyle | undefined;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    gap: calcWidth(8),
    paddingTop: SPACE,
    paddingHorizontal: calcWidth(14),
    borderTopStartRadius: radii.card,
    borderTopEndRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  window: { flexShrink: 1, overflow: 'hidden' },
  strip: { flexDirection: 'row' },
  away: { ...away },
  dots: {
    width: calcWidth(32),
    height: calcWidth(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
  },
});
