import { useId, type ReactNode } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

interface Props {
  from: string;
  to: string;
  /** Where the gradient begins; it ends in the opposite corner. */
  start: 'bottom' | 'topRight';
  children: (paint: string) => ReactNode;
}

function Drawing({ from, to, start, children }: Props) {
  // The web draws all gradients of the page from one table of names.
  const id = `question-type${useId().replace(/\W/g, '')}`;
  const line = start === 'bottom' ? { x1: 0, y1: 1, x2: 0, y2: 0 } : { x1: 1, y1: 0, x2: 0, y2: 1 };
  return (
    <Svg width={50} height={52} viewBox="0 0 50 52" fill="none">
      <Defs>
        <LinearGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          x1={line.x1 * 50}
          y1={line.y1 * 52}
          x2={line.x2 * 50}
          y2={line.y2 * 52}
        >
          <Stop offset={0} stopColor={from} />
          <Stop offset={1} stopColor={to} />
        </LinearGradient>
      </Defs>
      {children(`url(#${id})`)}
    </Svg>
  );
}

const line = { strokeWidth: 2.6, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A sheet with a chosen and another option. */
export const MultiChoiceIcon = () => (
  <Drawing from="#664FF9" to="#1253FA" start="bottom">
    {paint => (
      <>
        <Rect x={5} y={3} width={40} height={46} rx={7} stroke={paint} {...line} />
        <Circle cx={15.5} cy={18} r={4.6} stroke={paint} {...line} />
        <Circle cx={15.5} cy={18} r={1.9} fill={paint} />
        <Circle cx={15.5} cy={34} r={4.6} stroke={paint} {...line} />
        <Path d="M26 16h12M26 21h7M26 32h12M26 37h7" stroke={paint} {...line} />
      </>
    )}
  </Drawing>
);

/** A pencil writes into a text box. */
export const OpenEndedIcon = () => (
  <Drawing from="#FE9900" to="#FE6700" start="topRight">
    {paint => (
      <>
        <Path
          d="M27 9H10a6 6 0 0 0-6 6v25a6 6 0 0 0 6 6h25a6 6 0 0 0 6-6V25"
          stroke={paint}
          {...line}
        />
        <Path
          d="M40.2 5.2a3.6 3.6 0 0 1 5.1 5.1L27.5 28.1l-7.4 2.3 2.3-7.4zM36.4 9l5.1 5.1"
          stroke={paint}
          {...line}
        />
        <Path d="M12 38h17" stroke={paint} {...line} />
      </>
    )}
  </Drawing>
);

/** A board on a stand with the bars of a chart. */
export const SurveyIcon = () => (
  <Drawing from="#17C8A8" to="#0FA3A3" start="topRight">
    {paint => (
      <>
        <Path d="M3 6h44M25 2v4M25 38v5M25 43l-8 6M25 43l8 6" stroke={paint} {...line} />
        <Path d="M7 6v26a6 6 0 0 0 6 6h24a6 6 0 0 0 6-6V6" stroke={paint} {...line} />
        <Path d="M15 31v-7M21.7 31V15M28.3 31V20M35 31V12" stroke={paint} {...line} />
      </>
    )}
  </Drawing>
);
