import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  icon: (isActive: boolean) => ReactElement;
  text: string;
  isActive: boolean;
  onPress: () => void;
  onLongPress?: () => void;
}

export function TabButton({ icon, text, isActive, onPress, onLongPress }: Props) {
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      onLongPress={onLongPress}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={styles.icon}>{icon(isActive)}</View>
      <Text numberOfLines={1} style={[styles.text, isActive && styles.active]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tab: {
    flex: 1,
    alignItems: 'center',
    gap: calcHeight(4),
    paddingTop: calcHeight(6),
    paddingHorizontal: calcWidth(16),
    outlineOffset: -4,
    borderRadius: 12,
  },
  icon: { height: calcWidth(30), justifyContent: 'center' },
  text: {
    color: colors.gray19,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s11,
  },
  active: { color: colors.primaryBlue },
});
