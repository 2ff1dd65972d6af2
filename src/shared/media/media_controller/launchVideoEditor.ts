import { setVeskIntroDuration } from '@/data/content/open_vesk/createVeskActions';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { EFileType } from '@/data/content/records/veskRecords';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import {
  openVideoEditor,
  openVideoEditorWithDraft,
} from '@/data/uploads/video_editor_bridge/openVideoEditor';
import { keepAwake } from '@/platform/keep_awake/keepAwake';
import { isWeb } from '@/platform/os';
import type { MediaContext } from './mediaContext';
import type { EditedVideo, VideoEditorLaunch } from './mediaControls';

/** Opens the phone's video editor, once at a time, and takes over its video. */
export async function launchVideoEditor(
  context: MediaContext,
  launch: VideoEditorLaunch,
): Promise<EditedVideo | undefined> {
  if (context.isEditorLaunched) return undefined;
  context.isEditorLaunched = true;
  context.change({ isMediaSizeExceeded: null });
  track(launch, context.options.from);
  const result = await open(launch).finally(() => {
    context.isEditorLaunched = false;
  });
  keepAwake();
  if (!result) {
    context.change({ isMediaSizeExceeded: false });
    return undefined;
  }

  void findLastDraft(context);
  context.change({ youtubeMedia: null, mediaType: EFileType.VIDEO });
  coreHost().dispatch(setVeskIntroDuration(null));
  if (result.videoUri) {
    applyVideo(context, result.videoUri);
    context.change({ isMediaSizeExceeded: false });
    context.options.onMediaSelectionCB?.(result.videoUri, EFileType.VIDEO);
  }
  const videoMeta = result.analytics && { duration: result.analytics.video_duration };
  if (videoMeta) context.change({ videoMeta });
  return { ...result, videoMeta };
}

const open = ({ draftId, entryPoint, localVideoUri, exportType }: VideoEditorLaunch) =>
  draftId
    ? openVideoEditorWithDraft({ sequenceId: draftId, exportType })
    : openVideoEditor({
        entryPoint,
        videoURIs: localVideoUri ? [localVideoUri] : [],
        exportType,
      });

function track({ entryPoint, draftId }: VideoEditorLaunch, from: string | undefined) {
  const { dispatch } = coreHost();
  dispatch(trackEvent({ event: 'add_media', props: { media_type: 'create_media', from } }));
  const props = { from, entry_point: entryPoint, with_draft: Boolean(draftId) };
  dispatch(trackEvent({ event: 'video_editor_open', props }));
}

/** Players load an edited file again only when its address has changed. */
function applyVideo(context: MediaContext, videoUri: string) {
  if (videoUri !== context.state().mediaURI) {
    context.change({ mediaURI: videoUri });
    return;
  }
  context.change({ mediaURI: null });
  setTimeout(() => context.isMounted && context.change({ mediaURI: videoUri }), 0);
}

/** The editor's drafts as they are now: those that come later were made here. */
export async function noteDrafts(context: MediaContext) {
  if (isWeb || !context.options.withVideoEditorDrafts) return;
  context.change({ lastDraft: null });
  context.drafts = await getDrafts();
}

async function findLastDraft(context: MediaContext) {
  const known = new Set(context.drafts.map(({ sequenceId }) => sequenceId));
  const fresh = (await getDrafts()).filter(({ sequenceId }) => !known.has(sequenceId));
  context.change({ lastDraft: fresh.length === 1 ? fresh[0] : null });
}
