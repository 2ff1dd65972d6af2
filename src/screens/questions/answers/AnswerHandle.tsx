import GripVertical from 'lucide-react-native/icons/grip-vertical';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Sortable from 'react-native-sortables';
import { inBrowser } from '@/platform/os';
import { movable, type Steps } from '@/ui/sorting/movable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  letter: string;
  /** Its text. */
  answer: string;
  index: number;
  count: number;
  onMove: (steps: Steps) => void;
}

/** The letter of an answer. Dragging it, or the arrow keys on it, move the answer. */
export function AnswerHandle({ letter, answer, ...place }: Props) {
  const { t } = useTranslation();
  const label = t('addQuestion.moveAnswer', { letter });
  const name = answer || t('addQuestion.answer', { letter });

  return (
    <Sortable.Handle style={styles.handle}>
      <View {...movable({ label, name, ...place })} style={styles.grip}>
        <GripVertical size={16} color={tones.secondaryText} />
        <Text style={styles.letter}>{letter}</Text>
      </View>
    </Sortable.Handle>
  );
}

const grab = (inBrowser ? { cursor: 'grab' } : undefined) as ViewStyle | undefined;

const styles = StyleSheet.create({
  handle: { alignSelf: 'stretch' },
  grip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingStart: 8,
    paddingEnd: 10,
    borderRadius: radii.small,
    ...grab,
  },
  letter: {
    minWidth: fontSizes.s16,
    color: colors.text,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
});
