import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import type { UploadErrorData } from '@/core/app_modals/appModalsSlice';
import { supportChat } from '@/core/tracking/supportChat';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import type { AppModalProps } from './AppModals';

const MESSAGE = 'Hi, I experienced an error when uploading my video :(';

export function UploadMediaErrorModal({
  isVisible,
  onClose,
  onModalHide,
  onRetry,
}: AppModalProps & UploadErrorData) {
  const { t } = useTranslation();
  const dispatch = useDispatch();

  useEffect(() => {
    dispatch(log({ event: 'upload_media_error_modal' }));
  }, [dispatch]);

  const askSupport = () => {
    void supportChat.showNewMessage(MESSAGE);
    onClose();
  };
  const retry = () => {
    onRetry?.();
    onClose();
  };
  return (
    <BaseModal
      isVisible={isVisible}
      onClose={onClose}
      onModalHide={onModalHide}
      title={t('support.uploadTitle')}
    >
      <CloudAlert size={40} color={tones.danger} />
      <View style={styles.sentence}>
        <Text style={styles.text}>{t('support.pleaseContact')}</Text>
        <Touchable accessibilityRole="link" onPress={askSupport}>
          <Text style={[styles.text, styles.link]}>{t('support.vesksSupport')}</Text>
        </Touchable>
        <Text style={styles.text}>{t('support.forHelp')}</Text>
      </View>
      {onRetry && (
        <View style={styles.retry}>
          <GenericButton content={t('support.tryAgain')} onPress={retry} dataSet={retryDataSet} />
        </View>
      )}
    </BaseModal>
  );
}

const retryDataSet = { cy: 'upload-retry-btn' };

const styles = StyleSheet.create({
  retry: { marginTop: calcHeight(20) },
  sentence: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 4,
    marginTop: calcHeight(16),
  },
  text: { color: tones.secondaryText, fontSize: fontSizes.s15, lineHeight: fontSizes.s15 * 1.5 },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    textDecorationLine: 'underline',
  },
});
