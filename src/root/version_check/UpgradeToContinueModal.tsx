import { useTranslation } from 'react-i18next';
import { Linking, StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { UpdateBadge } from './UpdateBadge';

/** Has no way out but the store: the server no longer speaks with this version. */
export function UpgradeToContinueModal({ storeUrl }: { storeUrl: string }) {
  const { t } = useTranslation();
  return (
    <DialogCard
      isVisible
      topIcon={<UpdateBadge size={calcWidth(70)} />}
      title={t('upgradeToContinueModal.title')}
      description={t('upgradeToContinueModal.description')}
    >
      <View style={styles.button}>
        <GenericButton
          content={t('upgradeToContinueModal.update')}
          width={140}
          onPress={() => void Linking.openURL(storeUrl)}
        />
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({ button: { paddingVertical: calcHeight(24) } });
