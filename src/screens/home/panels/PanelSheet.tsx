import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import { Gliding } from '@/ui/motion/Gliding';
import { useFocusInside } from '@/shared/side_menu/useFocusInside';
import { useTabBarHeight } from '../tab_bar/useTabBarHeight';

interface Props {
  isOpen: boolean;
  /** How far it rises, the part under the tab bar included. */
  height: number;
  /** Of its content, which it shows whole. */
  least?: number;
  label: string;
  children: ReactNode;
}

/** A sheet that waits below the home's lower edge. */
export function PanelSheet({ isOpen, least = 0, label, children, ...props }: Props) {
  const panel = useRef<View>(null);
  useFocusInside(panel, isOpen);
  const paddingBottom = useTabBarHeight() + SPACE_BELOW;
  const height = Math.max(props.height, least + paddingBottom);
  return (
    <Gliding
      ref={panel}
      accessibilityLabel={label}
      duration={100}
      isGone={!isOpen}
      role="group"
      tabIndex={-1}
      style={[styles.sheet, isOpen && styles.shadow, { height, paddingBottom }]}
      y={isOpen ? -height : 0}
    >
      <View style={styles.content}>{children}</View>
    </Gliding>
  );
}

// On phones the button in the middle of the tab bar rises above it.
const SPACE_BELOW = calcHeight(isWeb ? 10 : 14);

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
    outlineStyle: 'none' as 'solid',
    // Choices as wide as a screen are hard to read.
    ...(isWeb && { maxWidth: 480, marginHorizontal: 'auto' }),
  },
  shadow: shadows.floating,
  content: {
    flex: 1,
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    overflow: 'hidden',
  },
});
