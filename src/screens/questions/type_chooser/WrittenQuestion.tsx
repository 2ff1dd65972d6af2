import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';

interface Props {
  text: string;
  color: string;
  onPress: () => void;
}

/** The question that the creator has begun and left: the way back to it. */
export function WrittenQuestion({ text, color, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      dataSet={{ cy: 'AddQuestion-written-question-btn' }}
      onPress={onPress}
      style={[styles.card, { backgroundColor: color }]}
    >
      <View style={styles.texts}>
        <Text style={styles.title}>{t('addQuestion.written')}</Text>
        {text !== '' && (
          <Text numberOfLines={2} style={styles.text}>
            {text}
          </Text>
        )}
      </View>
      <Mirrored>
        <ChevronRightIcon />
      </Mirrored>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: calcWidth(327),
    maxWidth: '100%',
    marginBottom: calcHeight(20),
    paddingVertical: calcHeight(12),
    paddingHorizontal: calcWidth(20),
    borderRadius: radii.card,
  },
  texts: { flex: 1, gap: 4 },
  title: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  text: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
  },
});
