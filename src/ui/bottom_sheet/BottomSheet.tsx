import X from 'lucide-react-native/icons/x';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type ViewStyle,
  Easing,
  type GestureResponderEvent,
} from 'react-native';
import { useDispatch } from 'react-redux';
import { inBrowser, isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Exits } from '@/ui/overlays/Exits';
import { calcHeight, calcWidth, deviceHeight } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { moving } from '@/platform/motion/reducedMotion';
import { log } from '@/core/activity/appActivitySlice';
import { HeaderHandle } from './HeaderHandle';

const closePanelDataSet = { cy: 'BottomSheet-close-btn' };

const COLLAPSED_HEIGHT = calcHeight(85);

interface Props {
  title?: string | ((isOpen: boolean) => ReactNode);
  /** Expanded. */
  height?: number;
  withCloseButton?: boolean;
  /** Read once. */
  isVisibleInitial?: boolean;
  /** Of a text title. */
  fontSize?: number;
  renderCustomHeader?: (isOpen: boolean) => ReactNode;
  /** There only while expanded. */
  children?: ReactNode;
}

/** A sheet at the lower edge of its screen, below the rest: a strip with its header, or the whole. */
export function BottomSheet({
  title,
  height: expanded = calcHeight(deviceHeight * 0.7),
  withCloseButton = false,
  isVisibleInitial = false,
  fontSize = fontSizes.s22,
  renderCustomHeader,
  children,
}: Props) {
  const { t } = useTranslation();
  const { isOpen, height, close, toggle, dragHandlers } = useBottomSheet(isVisibleInitial, {
    expanded,
    collapsed: COLLAPSED_HEIGHT,
  });

  const renderHeader = () => {
    if (renderCustomHeader) return renderCustomHeader(isOpen);
    if (title === undefined) return <HeaderHandle isOpen={isOpen} />;
    return (
      <View style={styles.titleBlock}>
        <HeaderHandle isOpen={isOpen} />
        {typeof title === 'string' ? (
          <Text numberOfLines={1} style={[styles.title, { fontSize }]}>
            {title}
          </Text>
        ) : (
          title(isOpen)
        )}
      </View>
    );
  };

  return (
    <>
      {/* What is above ends here: the keyboard would else lead under the strip. */}
      <View style={styles.place} />
      {isOpen && (
        <>
          <Backdrop onPress={close} style={styles.overlay} />
          <Exits onLeave={close} />
        </>
      )}
      <Animated.View style={[styles.sheet, { height }]}>
        <View {...dragHandlers} style={styles.header}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={
              title === undefined && !renderCustomHeader
                ? t(isOpen ? 'buttons.close' : 'buttons.open')
                : undefined
            }
            aria-expanded={isOpen}
            dataSet={closePanelDataSet}
            testID={closePanelDataSet.cy}
            onPress={toggle}
            style={({ pressed }) => [styles.headerPress, pressed && styles.pressed]}
          >
            {renderHeader()}
          </Pressable>
          {withCloseButton && isOpen && (
            <Touchable
              accessibilityLabel={t('buttons.close')}
              onPress={close}
              style={styles.closeButton}
            >
              <X size={20} color={colors.primaryBlue} />
            </Touchable>
          )}
        </View>
        {isOpen && <View style={styles.content}>{children}</View>}
      </Animated.View>
    </>
  );
}

// Else the browser would take the touch for scrolling, and the mouse would select the title.
const draggable = (inBrowser ? { touchAction: 'none', userSelect: 'none' } : undefined) as
  ViewStyle | undefined;

const MARGIN = isWeb ? calcWidth(10) : 0;

const MOVE_MS = 200;
/** A touch that moves less, in points, is a press. */
const DRAG_START = 8;

interface Heights {
  expanded: number;
  collapsed: number;
}

/** Two heights; a press on the header changes between them, the end of a drag chooses one. */
function useBottomSheet(isVisibleInitial: boolean, { expanded, collapsed }: Heights) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(isVisibleInitial);
  const target = isOpen ? expanded : collapsed;
  const [height] = useState(() => new Animated.Value(target));

  useEffect(() => {
    const move = Animated.timing(height, {
      toValue: target,
      duration: moving(MOVE_MS),
      easing: Easing.linear,
      useNativeDriver: false,
    });
    move.start();
    return () => move.stop();
  }, [height, target]);

  const open = () => {
    dispatch(log({ event: 'BottomSheet: handleOpenBottomSheet' }));
    setIsOpen(true);
  };
  const close = () => {
    dispatch(log({ event: 'BottomSheet: handleCloseBottomSheet' }));
    setIsOpen(false);
  };

  const drag = useRef({ x: 0, y: 0, isUnderWay: false });
  const dragHandlers = {
    onStartShouldSetResponderCapture({
      nativeEvent: { pageX: x, pageY: y },
    }: GestureResponderEvent) {
      drag.current = { x, y, isUnderWay: false };
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      Math.hypot(pageX - drag.current.x, pageY - drag.current.y) > DRAG_START,
    onResponderGrant() {
      drag.current.isUnderWay = true;
    },
    onResponderRelease({ nativeEvent: { pageY } }: GestureResponderEvent) {
      if (pageY < drag.current.y) open();
      else close();
    },
  };

  const toggle = () => {
    // In a browser a drag that ends on the header counts as a click as well.
    if (drag.current.isUnderWay) drag.current.isUnderWay = false;
    else if (isOpen) close();
    else open();
  };

  return { isOpen, height, close, toggle, dragHandlers };
}

const styles = StyleSheet.create({
  place: { height: COLLAPSED_HEIGHT },
  overlay: { zIndex: 1 },
  sheet: {
    position: 'absolute',
    zIndex: 2,
    bottom: 0,
    start: MARGIN,
    end: MARGIN,
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
    ...createShadow({ distance: 24, offset: [0, -4] }),
  },
  header: { alignSelf: 'stretch', ...draggable },
  headerPress: {
    height: COLLAPSED_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
  },
  pressed: { opacity: 0.9 },
  titleBlock: { maxWidth: '80%', alignItems: 'center', gap: calcHeight(10) },
  title: { fontFamily: fontFamilies.GilroyMedium, textAlign: 'center' },
  closeButton: {
    position: 'absolute',
    top: (COLLAPSED_HEIGHT - 44) / 2,
    end: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
  },
  content: { flex: 1, overflow: 'hidden' },
});
