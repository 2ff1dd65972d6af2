import RotateCw from 'lucide-react-native/icons/rotate-cw';
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { dropNextClick } from '@/ui/motion/dropNextClick';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';
import type { PullToRefreshProps } from './pullToRefreshProps';

/** Points that the finger moves before it is more than a press. */
const STARTS_AT = 10;
/** Points that the mark has to come down. */
const FAR_ENOUGH = 56;
const FARTHEST = 84;
const SIZE = 40;

type Place = { clientX: number; clientY: number };

const placeOf = (event: MouseEvent | TouchEvent): Place =>
  'touches' in event ? (event.touches[0] ?? event.changedTouches[0]) : event;

/** Nothing around the finger has been scrolled down. */
function isAtTop(from: EventTarget | null, frame: HTMLElement) {
  for (let each = from as Element | null; each && each !== frame; each = each.parentElement) {
    if (each.scrollTop > 0) return false;
  }
  return true;
}

/** A list that is loaded anew when it is pulled down; the framework's control is empty in browsers. */
export function PullToRefresh({ isRefreshing = false, onRefresh, children }: PullToRefreshProps) {
  const frame = useRef<View>(null);
  const mark = useRef<View>(null);
  const refresh = useEffectEvent(() => onRefresh?.());
  const isPullable = onRefresh !== undefined;

  useEffect(() => {
    if (!isPullable) return undefined;
    const element = elementOf(frame.current);
    const { style } = elementOf(mark.current);
    let start: Place | undefined;
    let way = 0;

    const show = (distance: number) => {
      way = distance;
      style.transform = distance ? `translateY(${distance}px) rotate(${distance * 4}deg)` : '';
      style.opacity = distance ? String(Math.min(1, distance / FAR_ENOUGH)) : '';
    };
    const begin = (event: MouseEvent | TouchEvent) => {
      start = isAtTop(event.target as Element, element) ? placeOf(event) : undefined;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      if (!start) return;
      const { clientX, clientY } = placeOf(event);
      const [dx, dy] = [clientX - start.clientX, clientY - start.clientY];
      if (way === 0 && Math.max(Math.abs(dx), Math.abs(dy)) < STARTS_AT) return;
      // Scrolling up or to the side is the list's own business, for as long as the finger is down.
      if (way === 0 && dy <= Math.abs(dx)) start = undefined;
      else {
        // Else some browsers reload the whole page.
        if (event.cancelable) event.preventDefault();
        show(Math.min(FARTHEST, Math.max(1, (dy - STARTS_AT) / 2)));
      }
    };
    const end = () => {
      if (way > 0 && !isWeb) dropNextClick();
      const isFarEnough = way >= FAR_ENOUGH;
      start = undefined;
      show(0);
      if (isFarEnough) refresh();
    };
    element.addEventListener('touchstart', begin, { passive: true });
    element.addEventListener('touchmove', move, { passive: false });
    element.addEventListener('touchend', end);
    element.addEventListener('touchcancel', end);
    // In the phone app the mouse is the finger.
    if (!isWeb) {
      element.addEventListener('mousedown', begin);
      window.addEventListener('mousemove', move);
      window.addEventListener('mouseup', end);
    }
    return () => {
      element.removeEventListener('touchstart', begin);
      element.removeEventListener('touchmove', move);
      element.removeEventListener('touchend', end);
      element.removeEventListener('touchcancel', end);
      element.removeEventListener('mousedown', begin);
      window.removeEventListener('mousemove', move);
      window.removeEventListener('mouseup', end);
    };
  }, [isPullable]);

  return (
    <View ref={frame} style={styles.frame}>
      {children()}
      <View
        ref={mark}
        aria-hidden
        style={[styles.mark, isRefreshing && styles.there]}
        testID="pull-mark"
      >
        {isRefreshing ? (
          <ActivityIndicator color={colors.primaryBlue} size="small" />
        ) : (
          <RotateCw color={colors.primaryBlue} size={20} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The mark waits above its upper edge.
  frame: { flex: 1, overflow: 'clip' as 'hidden' },
  mark: {
    position: 'absolute',
    top: -SIZE,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.white,
    opacity: 0,
    pointerEvents: 'none',
    ...shadows.raised,
    ...({ transitionProperty: 'opacity', transitionDuration: '150ms' } as ViewStyle),
  },
  there: { opacity: 1, transform: [{ translateY: FAR_ENOUGH }] },
});
