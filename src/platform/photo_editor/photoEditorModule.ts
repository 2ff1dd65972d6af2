export interface PhotoEditorModule {
  /** Nothing when the user left without saving. */
  open(uri: string): Promise<{ image: string; hasChanges: boolean } | null>;
}

let editor: PhotoEditorModule | undefined;

/** The media folder hands over the editor: its screen is no part of this layer. */
export function setPhotoEditorModule(module: PhotoEditorModule) {
  editor = module;
}

export function photoEditorModule(): PhotoEditorModule {
  if (!editor) throw new Error('The photo editor is not there yet.');
  return editor;
}
