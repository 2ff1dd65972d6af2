import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { TimelineVideo, VideoUsage } from '@/data/video_editor/timelineVideoRecords';

export interface VideoEditorState {
  /** What the timeline editor works on. */
  video: { data: TimelineVideo | null };
}

const initialState: VideoEditorState = { video: { data: null } };

const videoEditorSlice = createSlice({
  name: 'VIDEO_EDITOR',
  initialState,
  reducers: {
    setVideo(state, { payload }: PayloadAction<TimelineVideo | null>) {
      state.video.data = payload;
    },
    setUsedIn(state, { payload }: PayloadAction<VideoUsage[]>) {
      if (state.video.data) state.video.data.usedIn = payload;
    },
  },
});

export const { setVideo, setUsedIn } = videoEditorSlice.actions;
export const videoEditorReducer = videoEditorSlice.reducer;

export const videoSeletor = (state: { videoEditor: VideoEditorState }) =>
  state.videoEditor.video.data;
