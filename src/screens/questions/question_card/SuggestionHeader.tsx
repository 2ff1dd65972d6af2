import { StyleSheet, View } from 'react-native';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones, colors } from '@/ui/theme/theme';

interface Props {
  title: string;
  subtitle?: string;
}

/** Says that the AI has filled in what stands below. */
export function SuggestionHeader({ title, subtitle }: Props) {
  return (
    <View style={styles.badge}>
      <SparklesIcon />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {subtitle !== undefined && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginBottom: calcHeight(16),
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: radii.card,
    backgroundColor: colors.lightBlue,
  },
  texts: { flex: 1, gap: 2 },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s13,
    lineHeight: 1.35 * fontSizes.s13,
  },
  subtitle: {
    color: tones.secondaryText,
    fontSize: fontSizes.s12,
    lineHeight: 1.35 * fontSizes.s12,
  },
});
