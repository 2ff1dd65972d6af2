import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { LandingLeftContent } from './LandingLeftContent';
import { VeskLogoAndText } from './VeskLogoAndText';

function Examples() {
  return (
    <>
      <Example name="VeskLogoAndText" stacked>
        <VeskLogoAndText />
      </Example>
      <Example name="LandingLeftContent" stacked>
        <LandingLeftContent />
      </Example>
    </>
  );
}

export const landingPanelGallery: GallerySection = { title: 'Landing panel', Examples };
