import type {
  GhostTimelineItemMeta,
  GhostTimelineLayerPrevState,
  ProcessingTimelineItem,
  TimelineItemMeta,
  UndoEntry,
} from './editorRecords';
import type { AcceptGroup } from './model/layerAcceptGroups';
import type { TimelineItem, TimelineVideo } from './timelineVideoRecords';
import type { ExportedVideo } from './videoServices';

export interface VideoEditorState {
  existingVideos: {
    data: TimelineVideo[] | null;
    /** The one last asked for, from 0. */
    page: number;
    isLoading: boolean;
    hasMore: boolean;
    loadingError: unknown;
  };
  /** What the timeline editor works on. */
  video: {
    data: TimelineVideo | null;
    /** The creator asked for the save that runs. */
    isSaving: boolean;
    isAutoSaving: boolean;
    savingError: unknown;
    /** What the server has of it: another record than `data` while there are changes to save. */
    saved: TimelineVideo | null;
    /** Also while it is made or copied. */
    isLoading: boolean;
    loadingError: unknown;
  };
  exportedVideo: { data: ExportedVideo | null; isLoading: boolean; error: unknown };
  /** In pixels; null is the panel's own. */
  timelineHeight: number | null;
  isTimelineExpanded: boolean;
  timelineScale: number;
  /** Where the playhead stands; while playing, where that began. */
  currentSeconds: number;
  /** What is on screen there. */
  canvasItems: TimelineItemMeta[];
  isPlaying: boolean;
  selectedTimelineLayerId: string | null;
  selectedTimelineItemId: string | null;
  ghostTimelineItemMeta: GhostTimelineItemMeta | null;
  ghostTimelineLayerPrevState: GhostTimelineLayerPrevState | null;
  draggingCanvasItemMeta: Record<string, unknown> | null;
  trimTimelineItemMeta: { timelineLayerId: string; timelineItemId: string } | null;
  isSplitMode: boolean;
  copiedTimelineItem: TimelineItem | null;
  /** Oldest first. */
  undoStack: UndoEntry[];
  /** What is shown. */
  nextUndo: UndoEntry | null;
  /** The latest undone last. */
  redoStack: UndoEntry[];
  recordingTimelineItemId: string | null;
  processingTimelineItems: ProcessingTimelineItem[];
  /** Of each of the video's own layers. */
  acceptTypesByTimelineLayerId: Record<string, AcceptGroup>;
  /** Whether dragged items snap; null is yes. */
  timelineSnap: boolean | null;
}

export const initialState: VideoEditorState = {
  existingVideos: { data: null, page: 0, isLoading: false, hasMore: false, loadingError: null },
  video: {
    data: null,
    isSaving: false,
    isAutoSaving: false,
    savingError: null,
    saved: null,
    isLoading: false,
    loadingError: null,
  },
  exportedVideo: { data: null, isLoading: false, error: null },
  timelineHeight: null,
  isTimelineExpanded: true,
  timelineScale: 0,
  currentSeconds: 0,
  canvasItems: [],
  isPlaying: false,
  selectedTimelineLayerId: null,
  selectedTimelineItemId: null,
  ghostTimelineItemMeta: null,
  ghostTimelineLayerPrevState: null,
  draggingCanvasItemMeta: null,
  trimTimelineItemMeta: null,
  isSplitMode: false,
  copiedTimelineItem: null,
  undoStack: [],
  nextUndo: null,
  redoStack: [],
  recordingTimelineItemId: null,
  processingTimelineItems: [],
  acceptTypesByTimelineLayerId: {},
  timelineSnap: null,
};
