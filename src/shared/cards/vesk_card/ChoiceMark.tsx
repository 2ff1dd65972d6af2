import Check from 'lucide-react-native/icons/check';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  /** In the playlist being built, from 0; -1 while it isn't chosen. */
  place: number;
  /** How far the vesk is, or why learners would see no video. */
  note?: string;
  isFailure?: boolean;
}

/** Over a card that is there to be chosen: whether it is, and as which one. */
export function ChoiceMark({ place, note, isFailure = false }: Props) {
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
      {!!note && (
        <View style={[styles.foot, isFailure && styles.failed]}>
          <Text numberOfLines={3} style={[styles.note, isFailure && styles.reason]}>
            {note}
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
  foot: { padding: 6, backgroundColor: colors.lightGray7 },
  failed: { backgroundColor: tones.dangerGround },
  note: { fontSize: fontSizes.s11, textAlign: 'center' },
  reason: { color: tones.danger },
});
