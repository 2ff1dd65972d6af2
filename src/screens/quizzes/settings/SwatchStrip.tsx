import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, radii, tones } from '@/ui/theme/theme';

interface Props {
  /** What is coloured, for screen readers. */
  label: string;
  colors: readonly string[];
  activeColor: string;
  setColor: (color: string) => void;
}

export function SwatchStrip({ label, colors: palette, activeColor, setColor }: Props) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" aria-label={label} style={styles.strip}>
      {palette.map((color, index) => {
        const isActive = color.toLowerCase() === activeColor.toLowerCase();
        return (
          <Touchable
            key={color}
            accessibilityRole="radio"
            accessibilityLabel={t('createQuizStack.quizSettings.colorNumber', {
              number: index + 1,
            })}
            aria-checked={isActive}
            hitSlop={4}
            onPress={() => setColor(color)}
            style={[styles.ring, isActive && styles.active]}
          >
            <View style={[styles.swatch, { backgroundColor: color }]} />
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'space-between', maxWidth: 320 },
  ring: {
    padding: 3,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radii.pill,
  },
  active: { borderColor: colors.primaryBlue },
  swatch: {
    width: calcWidth(32),
    height: calcWidth(32),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
  },
});
