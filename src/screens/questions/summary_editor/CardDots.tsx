import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { colors, radii, tones } from '@/ui/theme/theme';

interface Props {
  count: number;
  activeIndex: number;
  onPress: (index: number) => void;
}

/** One dot for each card; each leads to its card. */
export function CardDots({ count, activeIndex, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <Touchable
          key={index}
          accessibilityLabel={t('addSummaryNotes.card', { number: index + 1, count })}
          aria-current={index === activeIndex}
          hitSlop={0}
          onPress={() => onPress(index)}
          style={styles.reach}
        >
          <View style={[styles.dot, index === activeIndex && styles.active]} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center' },
  reach: { width: 26, height: 32, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: radii.pill, backgroundColor: tones.line },
  active: { backgroundColor: colors.primaryBlue },
});
