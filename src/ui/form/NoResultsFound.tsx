import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';

/** Tells that a search found nothing. */
export function NoResultsFound() {
  const { t } = useTranslation();
  return (
    <View style={styles.box}>
      <CustomText style={styles.text}>{t('common.noResultsFound')}</CustomText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: fontSizes.s14, textAlign: 'center' },
});
