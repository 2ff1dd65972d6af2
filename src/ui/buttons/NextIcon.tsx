import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '../scaling/scaling';
import { colors } from '../theme/theme';
import { Mirrored } from '../widgets/Mirrored';

/** An arrow in a white circle: forward in the reading direction. */
export function NextIcon({ disabled }: { disabled?: boolean }) {
  return (
    <View style={styles.circle}>
      <Mirrored>
        <ArrowRight
          size={calcWidth(14)}
          strokeWidth={2.5}
          color={disabled ? colors.lightGray2 : colors.primaryBlue}
        />
      </Mirrored>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: calcWidth(22),
    height: calcWidth(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcWidth(11),
    backgroundColor: colors.white,
  },
});
