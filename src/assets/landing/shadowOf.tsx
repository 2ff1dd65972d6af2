import { Rect } from 'react-native-svg';

const rings = [22, 20, 18, 16, 14, 12, 10, 8, 6, 4, 2, 0, -2, -4];

interface Box {
  width: number;
  height: number;
  rx: number;
}

/** A soft shadow under a rounded box. Phones draw no blurs in pictures, so it is made of rings. */
export const shadowOf = ({ width, height, rx }: Box) =>
  rings.map(ring => (
    <Rect
      key={ring}
      x={-ring}
      y={12 - ring}
      width={width + 2 * ring}
      height={height + 2 * ring}
      rx={rx + ring}
      fill="#31427d"
      opacity={0.012}
    />
  ));
