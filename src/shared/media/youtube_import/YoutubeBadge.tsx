import { LinearGradient } from 'expo-linear-gradient';
import Play from 'lucide-react-native/icons/play';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** Leads to the site where the videos are. */
export function YoutubeBadge({ onPress }: { onPress: () => void }) {
  return (
    <Touchable accessibilityLabel="YouTube" accessibilityRole="link" onPress={onPress}>
      <LinearGradient colors={[colors.pinkChoose, colors.lightRed]} style={styles.badge}>
        <Play color={colors.white} fill={colors.white} size={calcWidth(16)} />
      </LinearGradient>
    </Touchable>
  );
}

const SIZE = calcWidth(41);

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: 2,
    borderRadius: SIZE / 2,
  },
});
