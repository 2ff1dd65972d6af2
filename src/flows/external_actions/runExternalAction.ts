import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { log, logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { i18n } from '@/core/texts/i18n';
import { getIsInCreationStack, getIsInEditionStack } from '@/flows/starters/isInFlow';
import { hideSharePanel } from '@/data/sharing/sharePanelSlice';
import { hideBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { toast } from '@/ui/toasts/toast';
import { actionHandlers, messageHandlers } from './handlers';

/** Links and messages are outside text: "constructor" must find nothing. */
const own = <Value>(table: Record<string, Value>, key: unknown): Value | undefined =>
  typeof key === 'string' && Object.hasOwn(table, key) ? table[key] : undefined;

/**
 * Opens the place that a link, a push message or an access code asks for. While something is being
 * created or edited it only says that this comes first, and answers true.
 */
export function runExternalAction(action: ExternalAction | null) {
  const { dispatch } = coreHost();
  const isInCreationStack = getIsInCreationStack();
  const isInEditionStack = getIsInEditionStack();
  const { recovery_token: _token, code: _code, ...data } = action ?? {};
  dispatch(
    log({ event: 'runExternalAction', data: { data, isInCreationStack, isInEditionStack } }),
  );
  if (!action) return;
  if (isInCreationStack || isInEditionStack) {
    toast(i18n.t('unsavedWork.opensLater'));
    return true;
  }

  const ofMessage = own(messageHandlers, action.msg_type);
  const handler =
    (ofMessage && own(ofMessage, action.vesks_content_type)) ?? own(actionHandlers, action.action);
  if (!handler) return;
  try {
    handler(action);
    // They belong to what was open before.
    dispatch(hideBottomPanel());
    dispatch(hideSharePanel());
  } catch (error) {
    dispatch(logError({ event: 'runExternalAction: error', error, data }));
    // A link with a wrong id leads to what isn't there.
    showToast(EToastTypes.networkError, { failure: 'gone' });
  }
}
