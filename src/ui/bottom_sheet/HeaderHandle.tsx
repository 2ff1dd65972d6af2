import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** The grip of a panel's header: an arrow on the web, where nobody expects to pull. */
export function HeaderHandle({ isOpen }: { isOpen: boolean }) {
  if (!isWeb) return <View style={styles.bar} />;
  return (
    <View style={[styles.arrow, isOpen && styles.turned]}>
      <ChevronUp size={20} color={colors.primaryBlue} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: calcWidth(46),
    height: calcHeight(4),
    borderRadius: calcWidth(48),
    backgroundColor: colors.gray7,
  },
  arrow: {
    width: calcWidth(30),
    height: calcHeight(20),
    alignItems: 'center',
    justifyContent: 'center',
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
