import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { runSaga } from '@/root/store/store';

let hasWorkflows = false;

/** The signed-in app: its screens and workflows are no part of the sign-in page. */
export const MainStack = lazyScreen(async () => {
  const [{ MainStack: Stack }, { mainSaga }] = await Promise.all([
    import('./MainStack'),
    import('./mainSaga'),
  ]);
  if (!hasWorkflows) runSaga(mainSaga);
  hasWorkflows = true;
  return Stack;
});
