import KeyRound from 'lucide-react-native/icons/key-round';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { circle, colors } from '@/ui/theme/theme';

/** Says what the access code does. The panel under it comes back when it closes. */
export function SharePanelInfoModal(props: { isVisible: boolean; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <DialogCard
      {...props}
      onBackdropPress={props.onClose}
      topIcon={
        <View style={styles.badge}>
          <KeyRound size={calcWidth(28)} color={colors.primaryBlue} />
        </View>
      }
      title={t('share.requireAnAccessCode')}
      description={t('share.requireAnAccessCodeInfo')}
    >
      <View style={styles.foot} />
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  badge: { ...circle(calcWidth(64)), backgroundColor: colors.lightBlue },
  foot: { height: calcHeight(32) },
});
