import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { type Steps, movable } from '@/ui/sorting/movable';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  /** From 1. */
  number: number;
  count: number;
  name: string;
  onMove: (steps: Steps) => void;
}

/** The place of a question. Who can't drag changes it here: by arrow keys or a screen reader. */
export function QuestionNumber({ number, count, name, onMove }: Props) {
  const { t } = useTranslation();
  const label = t('createPlaylistStack.organizePlaylist.move', { name });
  return (
    <View
      {...movable({ label: `${number}. ${label}`, name, index: number - 1, count, onMove })}
      style={styles.place}
      testID="question-number"
    >
      <Text style={styles.number}>{number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    // As high as its card and as wide as the spaces beside it: it is dragged, too.
    width: calcWidth(40),
    height: calcWidth(55),
    marginStart: -8,
    marginEnd: -calcWidth(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.small,
  },
  number: {
    color: tones.secondaryText,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    fontVariant: ['tabular-nums'],
  },
});
