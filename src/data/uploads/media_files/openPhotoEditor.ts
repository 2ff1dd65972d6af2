import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { photoEditorModule } from '@/platform/photo_editor/photoEditorModule';
import { tellFailure } from '@/ui/toasts/tellFailure';

interface Options {
  uri: string;
  /** Not called when the editor was left without saving. */
  onSuccess?: (image: string, hasChanges: boolean) => void;
  onError?: () => void;
}

/** Lets the creator crop and turn a picture. */
export async function openPhotoEditor({ uri, onSuccess, onError }: Options) {
  try {
    const result = await (await photoEditorModule()).open(uri);
    if (!result) return undefined;
    onSuccess?.(result.image, result.hasChanges);
    return result;
  } catch (error) {
    onError?.();
    coreHost().dispatch(logError({ event: 'openPhotoEditor: error', error }));
    tellFailure(error);
    return undefined;
  }
}
