import { createHandover } from '@/platform/lifecycle/createHandover';
import { lazyPart } from '@/ui/lazy/lazyPart';

const load = lazyPart(async () => {
  const late = await import('./late');
  late.extendStore();
  return late;
});
/** After a load that failed for good, ms. */
const REST = 5000;

/** What the home's first picture does without: the panels over the screens, and the workflows of the flows. */
export const lateParts = createHandover<Awaited<ReturnType<typeof load>>>();

/** To be called when the home has what it draws first. It doesn't give up: all that is opened needs them. */
export async function loadLateParts() {
  try {
    lateParts.give(await load());
  } catch {
    setTimeout(loadLateParts, REST);
  }
}
