import type { ComponentType } from 'react';

/** One page of the gallery: a component, or a few that belong together, in all their states. */
export interface GallerySection {
  title: string;
  /** Draws one `Example` for each state. */
  Examples: ComponentType;
}
