import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { EToastTypes } from './EToastTypes';
import { showToast } from './showToast';
import { toast } from './toast';

const LONG =
  'How we greet visitors at the front desk, in the workshop and on the phone, with an example each';

function Examples() {
  return (
    <Example name="Show">
      <GenericButton
        content="Network error"
        width={160}
        onPress={() => showToast(EToastTypes.networkError)}
      />
      <GenericButton
        content="Copied"
        onPress={() => showToast(EToastTypes.copySuccess, { veskName: 'Fire drill' })}
      />
      <GenericButton
        content="Copied elsewhere"
        width={180}
        onPress={() =>
          showToast(EToastTypes.copySuccess, { veskName: LONG, workspaceName: 'Acme Training' })
        }
      />
      <GenericButton content="Notice" onPress={() => toast('Link copied')} />
    </Example>
  );
}

export const toastsGallery: GallerySection = { title: 'Toasts', Examples };
