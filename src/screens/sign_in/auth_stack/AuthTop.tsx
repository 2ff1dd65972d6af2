import { StyleSheet, View } from 'react-native';
import { BackButton } from '@/ui/headers/BackButton';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';

/** The way back and the product's name above each form. */
export const AuthTop = ({ onBack }: { onBack?: () => void }) => (
  <View style={styles.top}>
    <View style={styles.side}>{onBack && <BackButton onPress={onBack} />}</View>
    <View pointerEvents="none">
      <VesksWordmark width={calcWidth(91)} height={calcWidth(31)} />
    </View>
    <View style={styles.side} />
  </View>
);

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: calcHeight(20),
    paddingBottom: calcHeight(28),
  },
  side: { width: calcWidth(40), height: calcWidth(40) },
});
