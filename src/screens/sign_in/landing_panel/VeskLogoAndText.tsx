import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { fontFamilies, fontSizes, colors } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';

/** The product's name above an invitation. Its texts are the same in every language. */
export function VeskLogoAndText({ onLogoClick }: { onLogoClick?: () => void }) {
  return (
    <View style={isWeb && styles.clipped}>
      {!isWeb && (
        <Touchable accessibilityLabel="Vesks" onPress={onLogoClick} style={styles.logo}>
          <VesksWordmark width={calcWidth(74)} height={calcHeight(36)} />
        </Touchable>
      )}
      <CustomText style={styles.title}>Make your first vesk today</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  logo: { alignSelf: 'flex-start' },
  title: {
    marginTop: calcHeight(24),
    marginBottom: calcHeight(16),
    color: colors.primaryBlue,
    fontFamily: fontFamilies.UniSans,
    fontSize: fontSizes.s19,
    letterSpacing: 0.8,
    textAlign: 'center',
  },
});
