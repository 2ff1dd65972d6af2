import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { SparklesIcon } from './SparklesIcon';

export function WithAISuggestionsSign() {
  const { t } = useTranslation();
  return (
    <View style={styles.sign}>
      <Text style={styles.text}>{t('aiExpectations.withAiSuggestions')}</Text>
      <SparklesIcon />
    </View>
  );
}

const styles = StyleSheet.create({
  sign: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(4), marginTop: 2 },
  text: {
    flexShrink: 1,
    color: colors.primaryBlue,

    fontSize: fontSizes.s12,
  },
});
