import { Example } from '../gallery/Example';
import type { GallerySection } from '../gallery/gallerySection';
import { LandingLeftContent } from './LandingLeftContent';
import { VeskLogoAndText } from './VeskLogoAndText';

const frame = { flexDirection: 'column', alignItems: 'stretch' } as const;

function Examples() {
  return (
    <>
      <Example name="VeskLogoAndText" style={frame}>
        <VeskLogoAndText />
      </Example>
      <Example name="LandingLeftContent" style={frame}>
        <LandingLeftContent />
      </Example>
    </>
  );
}

export const landingPanelGallery: GallerySection = { title: 'Landing panel', Examples };
