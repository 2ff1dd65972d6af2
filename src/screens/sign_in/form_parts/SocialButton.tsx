import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  title: string;
  onPress?: () => void;
  /** 24 by 24. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One of the other ways to sign in. */
export function SocialButton({ title, onPress, icon, style, containerStyle }: Props) {
  return (
    <View style={[styles.container, containerStyle]}>
      <Touchable accessibilityLabel={title} onPress={onPress} style={[styles.button, style]}>
        {!!icon && <View style={styles.icon}>{icon}</View>}
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    minWidth: calcWidth(295),
    maxWidth: '100%',
    marginBottom: calcWidth(12),
  },
  button: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: calcWidth(16) + 32,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
  icon: { position: 'absolute', start: calcWidth(16) },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
});
