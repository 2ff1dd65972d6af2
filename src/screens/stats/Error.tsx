import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Notice } from '@/ui/page/Notice';
import { colors, radii } from '@/ui/theme/theme';

/** Stands where statistics could not be loaded. */
export function Error({ onRefresh }: { onRefresh: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice
      isFailure
      style={styles.card}
      testID="stats-error"
      text={t('common.somethingWentWrong')}
    >
      <LinkButton label={t('common.refresh')} onPress={onRefresh} />
    </Notice>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radii.card, backgroundColor: colors.white },
});
