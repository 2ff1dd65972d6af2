import { i18n } from '@/core/texts/i18n';
import type { TextIn } from '@/core/texts/textKey';
import { showAlert } from '@/platform/alert/showAlert';

/** What is not saved yet, each with its name for the maker. */
export type UnsavedPart = TextIn<'unsavedWork.parts'>;

interface WorkHolder {
  getParts: () => UnsavedPart[];
  /** The work is in the state of its screen, and gone with that. */
  isOfScreen?: boolean;
  /** It goes on behind other screens: only a sign-out ends it. */
  isOfSession?: boolean;
  /** Saves what lacks nothing but a last press: whoever leaves means it. */
  finish?: () => void;
}

const holders = new Set<WorkHolder>();
let isGivenUp = false;

/** Of what is on screen or under it; a sign-out costs more. */
export function getUnsavedParts(isSignOut = false): UnsavedPart[] {
  if (isGivenUp) return [];
  const lost = [...holders].filter(({ isOfSession }) => isSignOut || !isOfSession);
  return [...new Set(lost.flatMap(({ getParts }) => getParts()))];
}

export const finishWork = () => holders.forEach(({ finish }) => finish?.());

/** As long as its screens are there, whoever leaves them is asked. Returns the way to let go. */
export function holdUnsavedWork(holder: WorkHolder) {
  holders.add(holder);
  return () => void holders.delete(holder);
}

/** Leaves without a question: it was asked already, or what was unsaved has just been saved. */
export function giveUpWork(leave: () => void) {
  // Some ways out take a while: what was given up must not ask again at their end.
  for (const holder of holders) if (holder.isOfScreen) holders.delete(holder);
  isGivenUp = true;
  try {
    leave();
  } finally {
    isGivenUp = false;
  }
}

/**
 * The one way out of what may hold unsaved work: home, to another organization, to something new, out
 * of the session. Leaves at once when all is saved; else it says what would be lost, and asks.
 */
export function leaveWork(
  leave: () => void,
  { isSignOut = false, parts = getUnsavedParts(isSignOut) } = {},
) {
  agreeToLeave(() => giveUpWork(leave), { isSignOut, parts });
}

/** For what can still fail: only its success gives the work up. */
export function agreeToLeave(
  goOn: () => void,
  { isSignOut = false, parts = getUnsavedParts(isSignOut) } = {},
) {
  finishWork();
  const isSaved = () => !getUnsavedParts(isSignOut).some(part => parts.includes(part));
  if (parts.length === 0) goOn();
  else ask(['title', 'stay', 'leave'], parts, goOn, isSaved);
}

/** For what is given up where it is shown: nobody leaves. */
export const askToDiscard = (parts: UnsavedPart[], discard: () => void) =>
  ask(['discard.title', 'discard.keep', 'discard.discard'], parts, discard);

function ask(
  [title, keep, lose]: TextIn<'unsavedWork'>[],
  parts: UnsavedPart[],
  onPress: () => void,
  isOutdated?: () => boolean,
) {
  const names = parts.map(part => i18n.t(`unsavedWork.parts.${part}`)).join(', ');
  showAlert({
    title: i18n.t(`unsavedWork.${title}`),
    message: i18n.t('unsavedWork.message', { names }),
    isOutdated,
    buttons: [
      { text: i18n.t(`unsavedWork.${keep}`) },
      {
        text: i18n.t(`unsavedWork.${lose}`),
        isDangerous: true,
        onPress,
      },
    ],
  });
}
