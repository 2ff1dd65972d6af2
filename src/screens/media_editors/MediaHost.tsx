import { hasCameraView } from '@/platform/camera/hasCameraView';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ClipEditorHost } from './clip_editor/ClipEditorHost';
import { PhotoCameraHost } from './PhotoCameraHost';
import { PhotoEditorHost } from './photo_editor/PhotoEditorHost';

/** The editors that stand in for closed ones, and the notices of pickers. Any screen may call for them. */
export function MediaHost() {
  return (
    <>
      {hasCameraView && <PhotoCameraHost />}
      <PhotoEditorHost />
      <ClipEditorHost />
      <SystemAlert />
    </>
  );
}
