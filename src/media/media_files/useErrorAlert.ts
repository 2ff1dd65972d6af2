import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { showAlert } from '@/platform/alert/showAlert';
import { openAppSettings } from '@/platform/permissions/openAppSettings';

/** What camera and gallery fail with is mostly a permission, so the way to the settings is offered. */
export function useErrorAlert() {
  const { t } = useTranslation();
  const onError = useCallback(
    (message = '') =>
      showAlert({
        title: t(message ? 'common.error' : 'common.somethingWentWrong'),
        message,
        buttons: [
          { text: t('common.cancel') },
          ...(openAppSettings
            ? [{ text: t('common.goToSettings'), onPress: openAppSettings }]
            : []),
        ],
      }),
    [t],
  );
  return { onError };
}
