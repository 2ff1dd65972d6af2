import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Notice } from '@/ui/page/Notice';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  /** Under cards that are there: one line. */
  isRow?: boolean;
  onRetry?: () => void;
}

/** A list, or the next part of it, did not come. */
export function LoadingFailed({ isRow = false, onRetry }: Props) {
  const { t } = useTranslation();
  return (
    <Notice
      isFailure
      isWhole={!isRow}
      sign={
        !isRow && (
          <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
        )
      }
      style={isRow && styles.row}
      text={t(isRow ? 'feedList.moreFailed' : 'feedList.failed')}
    >
      {onRetry && (
        <GenericButton content={t('feedList.tryAgain')} onPress={onRetry} style={styles.button} />
      )}
    </Notice>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    paddingVertical: 12,
  },
  button: { width: 'auto', minWidth: calcWidth(120), paddingHorizontal: 24 },
});
