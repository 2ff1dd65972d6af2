import { createHandover } from '@/platform/lifecycle/createHandover';
import { keepRecord } from '@/platform/records/serviceRecords';

export type SupportPanel =
  { kind: 'message'; text: string } | { kind: 'help' } | { kind: 'article'; articleId: string };

const panels = createHandover<(panel: SupportPanel) => void>();

/** The root hands over the panel that stands in for the closed chat's own screens. */
export const setSupportPanel = panels.give;

const show = async (panel: SupportPanel) => (await panels.wait())(panel);

/** The support-chat service: it keeps what it is told of the user, and opens a help panel of ours. */
export const supportChatService = {
  registerUser: async (attributes: object | null) => keepRecord('supportChat', 'user', attributes),
  updateUser: async (attributes: object) => keepRecord('supportChat', 'update', attributes),
  logEvent: async (name: string, metadata: object) =>
    keepRecord('supportChat', 'event', name, metadata),
  showMessage: async (text: string) => show({ kind: 'message', text }),
  showHelp: async () => show({ kind: 'help' }),
  showArticle: async (articleId: string) => show({ kind: 'article', articleId }),
};
