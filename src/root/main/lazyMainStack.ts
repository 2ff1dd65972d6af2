import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { runSaga, store } from '@/root/store/store';

/** The signed-in app: its screens and workflows are no part of the sign-in page. */
export const MainStack = lazyScreen(async () => {
  const [{ MainStack: Stack }, { mainSaga }, { addMainReducers }] = await Promise.all([
    import('./MainStack'),
    import('./mainSaga'),
    import('./addMainReducers'),
  ]);
  addMainReducers(store);
  runSaga(mainSaga);
  return Stack;
});
