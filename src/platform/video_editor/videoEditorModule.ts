import { createHandover } from '@/platform/lifecycle/createHandover';

/** What the editor hands back; nothing at all when the user left without a video. */
export interface VideoEditorReply {
  /** There when the editor exported before it answered. */
  videoUri?: string | null;
  audioUri?: string | null;
  /** The editor's statistics, as JSON. */
  analytics?: string | null;
}

/** The video editor as screens and workflows see it; paths and ids go through unchanged. */
export interface VideoEditorModule {
  openVideoEditor(
    entryPoint: string,
    videoUris: string[],
    exportType: string,
  ): Promise<VideoEditorReply | null>;
  openVideoEditorWithDraft(draftId: string, exportType: string): Promise<VideoEditorReply | null>;
  getDrafts(): Promise<Array<{ sequenceId: string; modificationDate: number | string }> | null>;
  /** Of the last video that was finished. Both fail without one. */
  exportAudio(): Promise<{ audioUri: string }>;
  exportVideo(): Promise<{ videoUri: string; analytics: string }>;
}

const editor = createHandover<VideoEditorModule>();

/** The media folder hands over the editor: its screens are no part of this layer. */
export const setVideoEditorModule = editor.give;

/** The home comes before it, and asks for its drafts already. */
export const videoEditorModule = editor.wait;
