import { supportChatService } from '@/platform/support_chat/supportChatService';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

interface SupportUser {
  name?: string;
  email?: string | null;
  userId?: string;
  companies?: Array<{ id: string; name: string }>;
  customAttributes?: Record<string, unknown>;
}

/** A failure of the chat is a record, never the caller's. */
async function safely(operation: Promise<unknown>) {
  try {
    await operation;
  } catch (error) {
    coreHost().dispatch(logError({ event: 'supportChat: error', error }));
  }
}

export const supportChat = {
  /** The service starts by itself. */
  boot() {},
  registerUnidentifiedUser: () => safely(supportChatService.registerUser(null)),
  registerIdentifiedUser: (attributes: { userId: string }) =>
    safely(supportChatService.registerUser(attributes)),
  updateUser: (attributes: SupportUser = {}) => safely(supportChatService.updateUser(attributes)),
  trackEvent: (name: string, metadata: object = {}) =>
    safely(supportChatService.logEvent(name, metadata)),
  showNewMessage: (text: string) => safely(supportChatService.showMessage(text)),
  displayHelp: () => safely(supportChatService.showHelp()),
  displayArticle: (articleId: string) => safely(supportChatService.showArticle(articleId)),
};
