import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

export function QuizLabel() {
  const { t } = useTranslation();
  return (
    <View style={styles.pill}>
      <Text style={styles.text}>{t('common.quiz')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: calcWidth(8),
    start: calcWidth(8),
    paddingVertical: calcWidth(4),
    paddingHorizontal: calcWidth(8),
    borderRadius: 15,
    backgroundColor: colors.purpleChoose,
    pointerEvents: 'none',
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.OpenSansHebrew,
    fontSize: fontSizes.s12,
    fontWeight: 'bold',
  },
});
