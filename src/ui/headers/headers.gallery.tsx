import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Back, BackHeader, EHeaderBackButtonType } from './Back';
import { BackButton } from './BackButton';
import { Header } from './Header';

function Examples() {
  return (
    <>
      <Example name="Header" tinted stacked>
        <Header title="Organize playlist" />
        <Header title="Vesk" headerRight={() => <EditVeskNameInput />} withShadow />
        <Header title="A title that is too long for the width of any phone, and for most others" />
        <Header />
        <Header
          title="Quiz settings"
          headerRight={() => <GenericButton content="Save" width={80} />}
        />
      </Example>
      <Example name="BackButton" tinted>
        <BackButton />
        <BackButton disabled />
      </Example>
      <Example name="Back">
        {Object.values(EHeaderBackButtonType).map(mode => (
          <Back key={mode} mode={mode} />
        ))}
        <BackHeader />
      </Example>
    </>
  );
}

export const headersGallery: GallerySection = { title: 'Headers', Examples };
