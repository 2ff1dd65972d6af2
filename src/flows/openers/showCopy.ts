import { takeEvery } from 'typed-redux-saga';
import { coreHost } from '@/core/host/host';
import { replace } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork, leaveWork } from '@/core/unsaved_work/unsavedWork';
import { openCopy } from '@/data/content/copying/copyItem';
import { onAttributes } from '@/data/content/vesks/veskActions';

const { EditVeskStack, PreviewStack } = Routes;

/** A notice of a copy was pressed. */
export function* showCopySaga() {
  yield* takeEvery(openCopy, showCopy);
}

/** Right above the home, in the organization of the copy. */
function showCopy({ payload }: ReturnType<typeof openCopy>) {
  if ('playlist_id' in payload) {
    const params = { playlistId: payload.playlist_id };
    leaveWork(() =>
      replace(PreviewStack.StackName, { screen: PreviewStack.PreviewPlaylist, params }),
    );
    return;
  }
  const veskId = payload.vesk_id;
  const params = { veskId, isCloned: true };
  const open = () => replace(EditVeskStack.StackName, { screen: EditVeskStack.EditMain, params });
  leaveWork(() => coreHost().dispatch(onAttributes({ veskId, callback: () => giveUpWork(open) })));
}
