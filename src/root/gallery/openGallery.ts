import { pageQuery } from '@/platform/page/pageQuery';
import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** Only builds made with GALLERY=1 carry the gallery of components. */
export const isGalleryAsked =
  process.env.EXPO_PUBLIC_GALLERY === '1' && new URLSearchParams(pageQuery).has('gallery');

export const Gallery = lazyScreen(async () => {
  if (process.env.EXPO_PUBLIC_GALLERY !== '1') throw new Error('This build has no gallery.');
  return (await import('./Gallery')).Gallery;
});
