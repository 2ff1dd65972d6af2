import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii } from '@/ui/theme/theme';
import { Touchable } from './Touchable';

interface Props {
  size?: 'medium' | 'small';
  onPress?: () => void;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The blue call to action of empty lists. */
export function Button1({ size = 'medium', onPress, children, style }: Props) {
  const factor = size === 'small' ? 0.8 : 1;
  return (
    <Touchable
      onPress={onPress}
      style={[styles.button, { height: 43 * factor, paddingHorizontal: 43 * factor }, style]}
    >
      <Text numberOfLines={1} style={[styles.label, { fontSize: 17 * factor }]}>
        {children}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  label: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, textAlign: 'center' },
});
