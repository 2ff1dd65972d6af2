import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { PhotoEditorHost } from '../photo_editor/PhotoEditorHost';

/** The editors that stand in for closed ones, and the notices of pickers. Any screen may call for them. */
export function MediaHost() {
  return (
    <>
      <PhotoEditorHost />
      <SystemAlert />
    </>
  );
}
