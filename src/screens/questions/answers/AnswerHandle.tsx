import GripVertical from 'lucide-react-native/icons/grip-vertical';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type AccessibilityActionEvent, type ViewStyle } from 'react-native';
import Sortable from 'react-native-sortables';
import { inBrowser } from '@/platform/os';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  letter: string;
  onMove: (steps: -1 | 1) => void;
}

/** The letter of an answer. Dragging it, or the arrow keys on it, move the answer. */
export function AnswerHandle({ letter, onMove }: Props) {
  const { t } = useTranslation();

  const byKey = {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
      event.preventDefault();
      onMove(event.key === 'ArrowUp' ? -1 : 1);
    },
  };

  return (
    <Sortable.Handle style={styles.handle}>
      <View
        focusable
        accessible
        // Browsers take an adjustable for a slider with a value.
        accessibilityRole={inBrowser ? 'button' : 'adjustable'}
        accessibilityLabel={t('addQuestion.moveAnswer', { letter })}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
          onMove(nativeEvent.actionName === 'increment' ? -1 : 1)
        }
        {...(inBrowser && { tabIndex: 0, ...byKey })}
        style={styles.grip}
      >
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
