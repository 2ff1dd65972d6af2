import { useState, type ReactElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  /** What screen readers call it. */
  label: string;
  onClose: () => void;
  isFullscreen?: boolean;
  /** The largest part of the window's height that it takes, from 0 to 1. */
  maxShare: number;
  /** Fewer entries don't make it lower while it is open. */
  isSteady?: boolean;
  withScroll?: boolean;
  backdropOpacity?: number;
  /** Stays under the content. */
  footer?: ReactElement;
  children: ReactNode;
}

const MIN_HEIGHT = calcHeight(300);

/** As high as its content: a sheet at the lower edge, on a wide window a menu at its control. */
export function AnimatedBottomSheet({ isVisible, label, onClose, ...content }: Props) {
  const menu = useMenuPlace(isVisible, 380);
  return (
    <Modal
      accessibilityLabel={label}
      backdropOpacity={content.backdropOpacity ?? 0.1}
      isVisible={isVisible}
      onBackdropPress={onClose}
      style={!menu && styles.screen}
      {...menu?.modal}
    >
      <Sheet {...content} menuStyle={menu?.style} />
    </Modal>
  );
}

interface SheetProps extends Omit<Props, 'isVisible' | 'label' | 'onClose'> {
  menuStyle?: ViewStyle;
}

/** New for every opening, and its height with it. */
function Sheet({
  isFullscreen,
  maxShare,
  isSteady,
  withScroll,
  footer,
  menuStyle,
  children,
}: SheetProps) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [reached, setReached] = useState(MIN_HEIGHT);
  const maxHeight = height * maxShare;
  const limits = { minHeight: Math.min(isSteady ? reached : MIN_HEIGHT, maxHeight), maxHeight };
  return (
    <View
      onLayout={({ nativeEvent }) => {
        if (!isFullscreen) setReached(before => Math.max(before, nativeEvent.layout.height));
      }}
      style={
        menuStyle
          ? [menuStyle, styles.menu, isSteady && { minHeight: reached }]
          : [
              styles.sheet,
              isFullscreen ? [styles.full, { height, paddingTop: top }] : limits,
              { paddingBottom: bottom },
            ]
      }
    >
      {withScroll ? (
        <ScrollView bounces={false} style={styles.content}>
          {children}
        </ScrollView>
      ) : (
        <View style={styles.content}>{children}</View>
      )}
      {footer && <View style={styles.footer}>{footer}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    paddingTop: calcHeight(8),
    maxWidth: calcWidth(600),
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  menu: { paddingTop: 8 },
  full: { borderTopStartRadius: 0, borderTopEndRadius: 0 },
  content: { flexGrow: 1, flexShrink: 1 },
  footer: { paddingVertical: calcHeight(16), paddingHorizontal: calcWidth(25) },
});
