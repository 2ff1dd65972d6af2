import X from 'lucide-react-native/icons/x';
import { type RefObject, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { TooltipContentContainer } from '@/ui/toasts/TooltipContentContainer';
import { useAnnounced } from '@/ui/toasts/useAnnounced';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEscape } from '@/ui/overlays/useEscape';
import { useLeaveOn } from '@/ui/overlays/useLeaveOn';
import { usePressAnywhere } from '@/ui/overlays/usePressAnywhere';
import type { OpenTooltip } from './openTooltip';
import { placeTooltip, type Size } from './placeTooltip';
import { useAnchorRect } from './useAnchorRect';

/** A press elsewhere, Escape, the back key and the wheel close a bubble that could be closed by hand. */
function useTooltipExits(tooltip: OpenTooltip) {
  const { hide, withCloseIcon, disableBackgroundClose, backgroundColor } = tooltip;
  const leave = disableBackgroundClose ? undefined : hide;
  useEscape(leave ?? (withCloseIcon ? hide : undefined));
  useLeaveOn('wheel', leave);
  // A dimmed screen takes the press itself, but not the keys.
  usePressAnywhere(backgroundColor ? undefined : leave);
  useLeaveOn('keydown', backgroundColor ? leave : undefined);
  const pressBack = useEffectEvent(() => {
    leave?.();
    return leave !== undefined;
  });
  useEffect(() => onBackPress(() => pressBack()), []);
  return leave;
}

interface Props {
  tooltip: OpenTooltip;
  layer: RefObject<View | null>;
  layerSize: Size;
}

export function TooltipBubble({ tooltip, layer, layerSize }: Props) {
  const { text, fontSize, withCloseIcon, withGradient, backgroundColor } = tooltip;
  const { t } = useTranslation();
  const leave = useTooltipExits(tooltip);
  const rect = useAnchorRect(tooltip.anchor, layer);
  const [size, setSize] = useState<Size>();
  useAnnounced(text);

  const place =
    rect &&
    size &&
    placeTooltip(rect, size, layerSize, tooltip.placement ?? 'top', tooltip.displayInsets);

  // Moved rather than placed, so that its place does not limit its width. Everything starts at the
  // right edge where the layout runs from right to left.
  const movedTo = (x: number, y: number, width: number) => ({
    transform: [{ translateX: getIsRtl() ? x + width - layerSize.width : x }, { translateY: y }],
  });

  return (
    <>
      {backgroundColor && <Backdrop onPress={leave} style={{ backgroundColor }} />}
      {tooltip.copy && rect && (
        <View style={[styles.moved, movedTo(rect.x, rect.y, rect.width), { width: rect.width }]}>
          {tooltip.copy}
        </View>
      )}
      <View
        role="alert"
        testID="tooltip"
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[
          styles.moved,
          { maxWidth: Math.min(MOST_WIDE, layerSize.width - 16) },
          place ? movedTo(place.x, place.y, size.width) : styles.unseen,
        ]}
      >
        <TooltipContentContainer withGradient={withGradient}>
          <Text
            style={[
              styles.text,
              withCloseIcon && styles.besideCloseMark,
              fontSize !== undefined && { fontSize, lineHeight: 1.35 * fontSize },
            ]}
          >
            {text}
          </Text>
          {withCloseIcon && (
            <Touchable
              accessibilityLabel={t('buttons.close')}
              hitSlop={16}
              style={styles.closeMark}
              onPress={tooltip.hide}
            >
              <X size={calcWidth(12)} color={colors.white} strokeWidth={3} />
            </Touchable>
          )}
        </TooltipContentContainer>
        {place && (
          <View
            style={[
              styles.arrow,
              { start: (getIsRtl() ? size.width - place.arrow : place.arrow) - ARROW },
              place.side === 'top' ? styles.down : styles.up,
              place.side === 'top' && withGradient && styles.endOfGradient,
            ]}
          />
        )}
      </View>
    </>
  );
}

const MOST_WIDE = 300;

const ARROW = 8;

const styles = StyleSheet.create({
  moved: { position: 'absolute', top: 0, start: 0 },
  unseen: { opacity: 0 },
  text: {
    paddingVertical: 10,
    paddingHorizontal: 14,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
    lineHeight: 1.35 * fontSizes.s14,
    textAlign: 'center',
  },
  besideCloseMark: { paddingHorizontal: calcWidth(28) },
  closeMark: {
    position: 'absolute',
    top: calcHeight(7),
    end: calcWidth(7),
    width: calcWidth(12),
    height: calcHeight(12),
  },
  arrow: {
    position: 'absolute',
    borderStartWidth: ARROW,
    borderEndWidth: ARROW,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
  },
  down: { top: '100%', borderTopWidth: ARROW, borderTopColor: colors.primaryBlue },
  up: { bottom: '100%', borderBottomWidth: ARROW, borderBottomColor: colors.primaryBlue },
  endOfGradient: { borderTopColor: colors.backgroundPurple },
});
