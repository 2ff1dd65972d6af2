import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type AccessibilityActionEvent } from 'react-native';
import { inBrowser } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  /** From 1. */
  number: number;
  name: string;
  onMove: (steps: -1 | 1) => void;
}

/** The place of a question. Who can't drag changes it here: by arrow keys or a screen reader. */
export function QuestionNumber({ number, name, onMove }: Props) {
  const { t } = useTranslation();
  const byKey = {
    tabIndex: 0 as const,
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== 'ArrowUp' && event.key !== 'ArrowDown') return;
      event.preventDefault();
      onMove(event.key === 'ArrowUp' ? -1 : 1);
    },
  };
  return (
    <View
      accessible
      // Browsers take an adjustable for a slider with a value.
      accessibilityRole={inBrowser ? 'button' : 'adjustable'}
      accessibilityLabel={`${number}. ${t('createPlaylistStack.organizePlaylist.move', { name })}`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        onMove(nativeEvent.actionName === 'increment' ? -1 : 1)
      }
      {...(inBrowser && byKey)}
      style={styles.place}
      testID="question-number"
    >
      <Text style={styles.number}>{number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    minWidth: calcWidth(26),
    height: calcWidth(32),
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
