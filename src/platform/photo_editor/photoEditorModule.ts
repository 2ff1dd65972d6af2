import { createHandover } from '@/platform/lifecycle/createHandover';

interface PhotoEditorModule {
  /** Nothing when the user left without saving. */
  open(uri: string): Promise<{ image: string; hasChanges: boolean } | null>;
}

const editor = createHandover<PhotoEditorModule>();

/** The media folder hands over the editor: its screen is no part of this layer. */
export const setPhotoEditorModule = editor.give;

export const photoEditorModule = editor.wait;
