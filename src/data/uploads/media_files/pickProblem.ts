import { getErrorMessage } from '@/core/errors/describeError';
import { i18n } from '@/core/texts/i18n';
import { openAppSettings } from '@/platform/permissions/openAppSettings';

/** What a camera or a picker has failed with, in the user's language. `otherwise` is said of unknown failures. */
export function pickProblem(error: unknown, otherwise = getErrorMessage(error)): string {
  const { name } = error as Error;
  if (name === 'NotAllowedError') {
    return i18n.t(openAppSettings ? 'picking.cameraRefused' : 'picking.cameraBlocked');
  }
  if (name === 'SecurityError') return i18n.t('picking.needsHttps');
  if (name === 'UnreadablePicture') return i18n.t('picking.unreadable');
  if (name === 'EmptyFile') return i18n.t('picking.empty');
  if (name === 'DamagedFile') return i18n.t('picking.damaged');
  return otherwise;
}
