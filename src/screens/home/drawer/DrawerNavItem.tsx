import { memo, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DataSet } from '../../../../types/data_set';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

export interface MenuItem {
  text: string;
  Icon: ComponentType<{ width: number; height: number }>;
  action: () => void;
  isActive?: boolean;
  isHidden?: boolean;
  dataSet?: DataSet;
}

/** One entry of the side menu. */
export const DrawerNavItem = memo(function DrawerNavItem({
  text,
  Icon,
  action,
  isActive = false,
  isHidden = false,
  dataSet,
}: MenuItem) {
  if (isHidden) return null;
  return (
    <Touchable
      aria-current={isActive}
      dataSet={dataSet}
      onPress={action}
      style={[styles.item, isActive && styles.active]}
    >
      <View aria-hidden style={styles.slot}>
        <Icon width={ICON} height={ICON} />
      </View>
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Touchable>
  );
});

const ICON = calcWidth(26);

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(16),
    minHeight: calcWidth(48),
    paddingHorizontal: calcWidth(12),
    borderRadius: 12,
  },
  active: { backgroundColor: `${colors.blueSticky}99` },
  slot: { width: calcWidth(28), alignItems: 'center' },
  text: { flex: 1, fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s14 },
});
