import { StyleSheet, View } from 'react-native';
import { softShadow } from '../shadow/softShadow';
import { Text } from '../text/Text';
import { colors, fontFamilies, fontSizes } from '../theme/theme';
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
    borderRadius: 22,
    backgroundColor: colors.darkPrimary,
    ...softShadow({ distance: 24, offset: [0, 8], color: colors.transparentBlack }),
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
    textAlign: 'center',
  },
});
