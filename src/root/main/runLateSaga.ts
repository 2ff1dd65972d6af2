import { actionChannel, call, take } from 'typed-redux-saga';
import { createSagas } from '@/root/store/createAppStore';
import { store } from '@/root/store/store';
import { lateParts } from './lateParts';

/** Workflows that come late miss nothing: they get every action since this began, in its order. */
export function* runLateSaga() {
  const actions = yield* actionChannel('*');
  const { lateSaga } = yield* call(lateParts.wait);
  const sagas = createSagas();
  const hand = sagas(store)(action => action);
  sagas.run(lateSaga);
  while (true) hand(yield* take(actions));
}
