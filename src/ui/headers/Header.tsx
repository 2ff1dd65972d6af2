import { type ReactElement, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { BackButton, backButtonDataSet } from './BackButton';

interface HeaderProps {
  title?: string | (() => ReactElement);
  /** Takes the place of the back button. */
  headerLeft?: () => ReactElement;
  headerRight?: () => ReactElement;
  onBackButtonPress?: () => void;
  style?: StyleProp<ViewStyle>;
  withShadow?: boolean;
}

/** The top bar of a screen: a way back, the title, and what else the screen offers. */
export function Header({
  title,
  headerLeft,
  headerRight,
  onBackButtonPress,
  style,
  withShadow,
}: HeaderProps) {
  const { top } = useSafeAreaInsets();
  // Both sides are as wide as the wider one, so that the title stands in the middle.
  const [widths, setWidths] = useState({ left: BUTTON, right: 0 });
  const side = Math.max(widths.left, widths.right);
  const measure = (name: 'left' | 'right') => (event: LayoutChangeEvent) => {
    const { width } = event.nativeEvent.layout;
    setWidths(last => (last[name] === width ? last : { ...last, [name]: width }));
  };
  return (
    <View
      style={[
        styles.header,
        // The notch of some phones leaves less than the buttons need.
        !isWeb && {
          height: Math.max(PHONE_HEIGHT, top + ROW_HEIGHT),
          paddingTop: top,
          paddingBottom: SPACE,
        },
        withShadow && styles.shadow,
        style,
      ]}
    >
      <View style={[styles.side, { width: side }]}>
        <View onLayout={measure('left')}>
          {headerLeft ? (
            headerLeft()
          ) : (
            <BackButton onPress={onBackButtonPress} dataSet={backButtonDataSet} />
          )}
        </View>
      </View>
      {typeof title === 'function' ? (
        title()
      ) : title ? (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
      <View style={[styles.side, styles.end, { width: side }]}>
        <View onLayout={measure('right')}>{headerRight?.()}</View>
      </View>
    </View>
  );
}

const PHONE_HEIGHT = calcHeight(100);
const BUTTON = calcWidth(40);
const SPACE = calcHeight(9);
const ROW_HEIGHT = BUTTON + 2 * SPACE;

const styles = StyleSheet.create({
  header: {
    zIndex: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    height: calcHeight(80),
    paddingHorizontal: calcWidth(16),
    backgroundColor: colors.white,
  },
  shadow: shadows.raised,
  title: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  // A long title takes the space that a side has left over.
  side: { flexDirection: 'row', alignItems: 'center', flexShrink: 1000, minWidth: 'auto' },
  end: { justifyContent: 'flex-end' },
});
