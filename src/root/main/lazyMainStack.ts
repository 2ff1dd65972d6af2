import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { runSaga } from '@/root/store/store';

/** The signed-in app: its screens and workflows are no part of the sign-in page. */
export const MainStack = lazyScreen(async () => {
  const [{ MainStack: Stack }, { mainSaga }] = await Promise.all([
    import('./MainStack'),
    import('./mainSaga'),
  ]);
  runSaga(mainSaga);
  return Stack;
});
