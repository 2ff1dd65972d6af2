import { pageQuery } from '@/platform/page/pageQuery';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** Only builds made with GALLERY=1 carry the gallery of components. */
export const isGalleryAsked =
  process.env.EXPO_PUBLIC_GALLERY === '1' && new URLSearchParams(pageQuery).has('gallery');

export const Gallery = lazyScreen(async () => {
  // Bundlers leave out what stands behind such a condition, not what follows a throw.
  if (process.env.EXPO_PUBLIC_GALLERY === '1') return (await import('./Gallery')).Gallery;
  throw new Error('This build has no gallery.');
});
