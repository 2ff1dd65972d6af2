import { EAppFlow, type CurrentFlow } from '@/core/activity/appActivityRecords';
import type { VideoEditorDraft } from '@/data/uploads/video_editor_bridge/videoEditorRecords';

interface RestoreOffer {
  /** Null: the server knows nothing of the vesk yet. */
  veskId: number | null;
}

interface Found {
  /** As the last run of the app left it. */
  flow: CurrentFlow | null;
  /** The drafts that were there when the app last looked. */
  knownDraftIds: string[];
  drafts: VideoEditorDraft[];
}

const veskFlows: unknown[] = [EAppFlow.VESK_CREATION, EAppFlow.VESK_EDITION];

/** The app ended while somebody was filming: is there something left to go on with? */
export function findRestoreOffer({ flow, knownDraftIds, drafts }: Found): RestoreOffer | null {
  if (!flow || !veskFlows.includes(flow.flow) || !drafts.length) return null;
  const isUploadMissing = flow.hasIntroVideo && !flow.videoUploadedToS3;
  const hasNewDraft = drafts.some(({ sequenceId }) => !knownDraftIds.includes(sequenceId));
  return isUploadMissing || hasNewDraft ? { veskId: flow.veskId ?? null } : null;
}
