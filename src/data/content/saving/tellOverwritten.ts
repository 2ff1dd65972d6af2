import { i18n } from '@/core/texts/i18n';
import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import { toast } from '@/ui/toasts/toast';

/** Where two have changed the same, the later change stands, and its maker hears of the earlier one. */
export function tellOverwritten(name: string | undefined, parts: UnsavedPart[]) {
  if (parts.length === 0) return;
  const names = parts.map(part => i18n.t(`unsavedWork.parts.${part}`)).join(', ');
  const title = name || i18n.t('feedCards.untitled');
  toast(i18n.t('unsavedWork.overwritten', { name: title, parts: names }));
}
