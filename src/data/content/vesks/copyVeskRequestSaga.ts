import { copyItem } from '@/data/content/item_tasks/copyItem';
import type { copyVesk } from './veskActions';
import * as veskApi from './veskApi';
import { startVeskRun } from './veskCoverSagas';

export function* copyVeskRequestSaga({ payload: { vesk, org } }: ReturnType<typeof copyVesk>) {
  yield* copyItem({
    workflow: 'copyVeskRequestSaga',
    item: vesk,
    org,
    startRun: startVeskRun,
    send: (target, isSameOrganization) =>
      veskApi.copyVesk({
        ...target,
        vesk: vesk.id,
        cloned_vesk_name:
          isSameOrganization && vesk.subject ? `Copy of ${vesk.subject}` : vesk.subject,
      }),
    idName: 'vesk_id',
  });
}
