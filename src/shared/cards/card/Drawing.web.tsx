import { View } from 'react-native';
import type { DrawingProps } from './drawingProps';

const images = new Map<string, string>();

/**
 * A small drawing that many cards show. The first one becomes an image for all others: one element
 * in place of about ten, which makes up half of what a card costs.
 */
export function Drawing({ name, children }: DrawingProps) {
  const image = images.get(name);
  if (image) return <img alt="" src={image} />;
  const keep = (view: unknown) => {
    const drawing = (view as HTMLElement | null)?.querySelector('svg');
    if (!drawing) return;
    const markup = new XMLSerializer().serializeToString(drawing);
    images.set(name, `data:image/svg+xml,${encodeURIComponent(markup)}`);
  };
  return <View ref={keep}>{children}</View>;
}
