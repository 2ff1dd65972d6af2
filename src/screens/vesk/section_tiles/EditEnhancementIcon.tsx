import { StyleSheet, View } from 'react-native';
import { Looping } from '@/ui/looping/Looping';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** Stars that twinkle, faster while the server still works. */
export function EditEnhancementIcon({ disabled }: { disabled: boolean }) {
  const color = disabled ? colors.gray19 : colors.primaryBlue;
  return (
    <View style={styles.box}>
      <Looping isReturning duration={disabled ? 700 : 1800} opacity={disabled ? 0.25 : 0.55}>
        <SparklesIcon width={calcWidth(38)} height={calcWidth(34)} color={color} />
      </Looping>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: calcWidth(40),
    height: calcWidth(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
