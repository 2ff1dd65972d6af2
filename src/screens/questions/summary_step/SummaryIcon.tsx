import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

// Each card ends where the one before it lies over it.
const cards = [
  {
    from: '#FE00C1',
    to: '#FF3C27',
    path: 'M9 24H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4h19a4 4 0 0 1 4 4v3',
  },
  {
    from: '#664FF9',
    to: '#1253FA',
    path: 'M18 35h-3a4 4 0 0 1-4-4V16a4 4 0 0 1 4-4h19a4 4 0 0 1 4 4v3',
  },
  {
    from: '#17C868',
    to: '#62BD00',
    path: 'M24 22h19a4 4 0 0 1 4 4v11l-9 9H24a4 4 0 0 1-4-4V26a4 4 0 0 1 4-4zM47 37h-5a4 4 0 0 0-4 4v5M26 29.5h14M26 35.5h7',
  },
];

/** Three note cards, one over the other. */
export function SummaryIcon() {
  const id = useId();
  return (
    <Svg width={49} height={48} viewBox="0 0 49 48" fill="none">
      <Defs>
        {cards.map(({ from, to }, index) => (
          <LinearGradient
            key={from}
            id={`${id}${index}`}
            gradientUnits="userSpaceOnUse"
            x1={47}
            y1={2}
            x2={2}
            y2={46}
          >
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {cards.map(({ path }, index) => (
        <Path
          key={path}
          d={path}
          stroke={`url(#${id}${index})`}
          strokeWidth={2.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
