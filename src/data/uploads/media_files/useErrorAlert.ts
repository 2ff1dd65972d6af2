import { i18n } from '@/core/texts/i18n';
import { showAlert } from '@/platform/alert/showAlert';
import { openAppSettings } from '@/platform/permissions/openAppSettings';

/** What camera and gallery fail with is mostly a permission, so the way to the settings is offered. */
function onError(message = '') {
  const buttons = openAppSettings
    ? [
        { text: i18n.t('common.cancel') },
        { text: i18n.t('common.goToSettings'), onPress: openAppSettings },
      ]
    : [{ text: i18n.t('common.ok') }];
  const title = i18n.t(message ? 'common.error' : 'common.somethingWentWrong');
  showAlert({ title, message, buttons });
}

export const useErrorAlert = () => ({ onError });
