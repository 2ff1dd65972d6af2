import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/softShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { BackButton, backButtonDataSet } from './BackButton';

export interface HeaderProps {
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
      {headerLeft ? (
        headerLeft()
      ) : (
        <BackButton onPress={onBackButtonPress} dataSet={backButtonDataSet} />
      )}
      {typeof title === 'function' ? (
        title()
      ) : title ? (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {headerRight ? headerRight() : <View style={styles.balance} />}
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
  // As wide as the back button, so that the title stays in the middle.
  balance: { width: BUTTON, height: BUTTON },
});
