import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  /** In the playlist being built, from 0; -1 while it isn't chosen. */
  place: number;
  /** Why learners would see no video. */
  failure?: string;
}

/** Over a card that is there to be chosen: whether it is, and as which one. */
export function ChoiceMark({ place, failure }: Props) {
  const isChosen = place >= 0;
  return (
    <View style={[styles.whole, isChosen && styles.veil]}>
      {isChosen ? (
        <View style={styles.chosen} testID="vesk-selected">
          <Check color={colors.greenChoose} size={calcWidth(40)} strokeWidth={4} />
          <Text style={styles.place}>{place + 1}</Text>
        </View>
      ) : (
        <View style={styles.ring} />
      )}
      {!!failure && (
        <View style={styles.failed}>
          <Text numberOfLines={3} style={styles.reason}>
            {failure}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', pointerEvents: 'none' },
  veil: { backgroundColor: colors.transparentBlack2 },
  chosen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  place: {
    marginTop: 4,
    color: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s26,
    fontVariant: ['tabular-nums'],
  },
  ring: {
    position: 'absolute',
    top: 8,
    end: 8,
    width: 24,
    height: 24,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: 12,
    backgroundColor: colors.transparentBlack,
  },
  failed: { padding: 6, backgroundColor: tones.dangerGround },
  reason: { color: tones.danger, fontSize: fontSizes.s11, textAlign: 'center' },
});
