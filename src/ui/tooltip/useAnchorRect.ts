import { useEffect, useState, type RefObject } from 'react';
import type { View } from 'react-native';
import type { Rect } from './placeTooltip';

const isSame = (a: Rect | undefined, b: Rect) =>
  a?.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;

/**
 * Where the anchor is in the layer, frame by frame: screens slide in, lists scroll, images load.
 * Both are measured in the window, so a status bar cancels out.
 */
export function useAnchorRect(anchor: RefObject<View | null>, layer: RefObject<View | null>) {
  const [rect, setRect] = useState<Rect>();
  useEffect(() => {
    let frame = requestAnimationFrame(measure);
    function measure() {
      layer.current?.measureInWindow((layerX, layerY) =>
        anchor.current?.measureInWindow((x, y, width, height) => {
          const next = { x: x - layerX, y: y - layerY, width, height };
          setRect(last => (isSame(last, next) ? last : next));
        }),
      );
      frame = requestAnimationFrame(measure);
    }
    return () => cancelAnimationFrame(frame);
  }, [anchor, layer]);
  return rect;
}
