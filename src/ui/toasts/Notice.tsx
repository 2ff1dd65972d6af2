import { StyleSheet, View } from 'react-native';
import { shadows } from '@/ui/shadow/softShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import type { ToastProps } from './toastList';
import { useAnnounced } from './useAnnounced';

export function Notice({ text }: ToastProps['notice']) {
  useAnnounced(text);
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    maxWidth: 420,
    marginHorizontal: 24,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: radii.sheet,
    backgroundColor: colors.darkPrimary,
    ...shadows.floating,
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
    textAlign: 'center',
  },
});
