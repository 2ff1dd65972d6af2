import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

interface Props extends Pick<TouchableProps, 'onPress'> {
  title: string;
  icon: ReactNode;
}

/** One of the sources: a large drawing with its name. */
export function SourceControl({ title, icon, onPress }: Props) {
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={styles.control}>
      <View style={styles.tile}>{icon}</View>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const SIZE = calcWidth(isWeb ? 107 : 115);

const styles = StyleSheet.create({
  control: { flexShrink: 1, width: SIZE, alignItems: 'center', gap: 10, borderRadius: radii.card },
  tile: {
    width: '100%',
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  title: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
});
