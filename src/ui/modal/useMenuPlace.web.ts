import { useLayoutEffect, useRef, useState } from 'react';
import { useWindowDimensions, type ViewStyle } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import type { MenuPlace } from './menuPlace';
import { getPressedControl } from './pressedControl';

/** Between the menu and the window's edges, and between it and its control. */
const MARGIN = 16;
const GAP = 8;

type Rect = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** Below the control where there is more room, in line with its start; else above, or with its end. */
function placeAt(control: Rect, width: number, window: { width: number; height: number }) {
  const below = window.height - control.bottom - GAP - MARGIN;
  const above = control.top - GAP - MARGIN;
  const isRtl = getIsRtl();
  const fromLeft = control.left + width <= window.width - MARGIN;
  const fromRight = control.right - width >= MARGIN;
  const isAtLeft = isRtl ? !fromRight : fromLeft;
  const left = isAtLeft ? control.left : control.right - width;
  return {
    position: 'absolute',
    left: Math.max(MARGIN, Math.min(left, window.width - width - MARGIN)),
    ...(below >= above
      ? { top: control.bottom + GAP, maxHeight: below }
      : { bottom: window.height - control.top + GAP, maxHeight: above }),
  } as const;
}

/**
 * On a wide window a sheet stands as a small menu at the control that opened it, or in the middle when
 * a link or a message did. Null where it is a sheet.
 */
export function useMenuPlace(isOpen: boolean, width = 320): MenuPlace | null {
  const window = useWindowDimensions();
  const isWide = useIsWideWindow();
  const opener = useRef<Element | null>(null);
  const [control, setControl] = useState<Rect | null>(null);

  useLayoutEffect(() => {
    if (isOpen) opener.current = getPressedControl();
  }, [isOpen]);
  useLayoutEffect(() => {
    if (isOpen) setControl(opener.current?.getBoundingClientRect() ?? null);
  }, [isOpen, window.width, window.height]);

  if (!isWide) return null;
  const place: ViewStyle = control
    ? placeAt(control, width, window)
    : { alignSelf: 'center', marginVertical: 'auto', maxHeight: window.height - 2 * MARGIN };
  return {
    style: {
      width,
      borderRadius: radii.card,
      backgroundColor: colors.white,
      // On low windows what has no list of its own scrolls as a whole.
      overflow: 'auto' as 'scroll',
      ...shadows.floating,
      ...place,
    },
    modal: {
      animationIn: 'fadeIn',
      animationInTiming: 120,
      animationOutTiming: 120,
      backdropOpacity: control ? 0.08 : 0.4,
    },
  };
}
