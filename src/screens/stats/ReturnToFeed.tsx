import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Notice } from '@/ui/page/Notice';
import { colors } from '@/ui/theme/theme';

/** There is no vesk to show. */
export function ReturnToFeed() {
  const { t } = useTranslation();
  return (
    <Notice style={styles.screen} text={t('common.somethingWentWrong')}>
      <LinkButton label={t('common.returnToFeed')} onPress={leaveForHome} />
    </Notice>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
});
