import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';
import { colors } from '@/ui/theme/theme';

export interface StatsIconProps {
  size?: number;
  /** Filled: chosen, or done. */
  isFilled?: boolean;
  /** There is nothing to count. */
  isDisabled?: boolean;
}

const BUBBLE = 'M12 3.5a8.5 8.5 0 1 1-4 16l-4.2 1.2L5 16.6a8.5 8.5 0 0 1 7-13.1Z';
const QUESTION = 'M9.7 9.7a2.35 2.35 0 1 1 3.5 2.2c-.8.5-1.2 1-1.2 1.9';

interface PaintedProps extends StatsIconProps {
  from: string;
  to: string;
  /** `ink` draws on what is filled with `paint`. */
  draw: (colours: { paint: string; ink: string }) => ReactNode;
}

function Painted({ size = 24, isFilled, isDisabled, from, to, draw }: PaintedProps) {
  const gradient = isDisabled
    ? ([colors.lightGray42, colors.lightGray42] as const)
    : ([from, to] as const);
  return (
    <GradientIcon
      aria-hidden
      gradient={gradient}
      height={size}
      line={[4, 3, 20, 21]}
      viewBox="0 0 24 24"
      width={size}
    >
      {paint => draw({ paint, ink: isFilled ? colors.white : paint })}
    </GradientIcon>
  );
}

const line = { strokeWidth: 1.8, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A phone that plays an intro. */
export const ViewsIcon = (props: StatsIconProps) => (
  <Painted
    {...props}
    draw={({ paint, ink }) => (
      <>
        <Rect
          {...line}
          fill={props.isFilled ? paint : 'none'}
          height={19}
          rx={3.5}
          stroke={paint}
          width={12.5}
          x={5.75}
          y={2.5}
        />
        <Path d="M10.2 9v6l4.8-3-4.8-3Z" fill={ink} stroke={ink} strokeLinejoin="round" />
      </>
    )}
    from={colors.backgroundPurple}
    to={colors.purpleChoose}
  />
);

const Bubble = ({ d, ...props }: StatsIconProps & { d: string }) => (
  <Painted
    {...props}
    draw={({ paint, ink }) => (
      <>
        <Path {...line} d={BUBBLE} fill={props.isFilled ? paint : 'none'} stroke={paint} />
        <Path {...line} d={d} stroke={ink} />
      </>
    )}
    from={colors.buttonPink}
    to={colors.orangeChoose}
  />
);

/** The dot of the question mark is a line without length. */
export const AnswersIcon = (props: StatsIconProps) => (
  <Bubble {...props} d={`${QUESTION}M12 16.6v.01`} />
);
export const AnswerCorrectIcon = () => <Bubble isFilled d="m8.4 12.2 2.5 2.5 4.8-5" />;
export const AnswerIncorrectIcon = () => <Bubble d="m9.4 9.4 5.2 5.2m0-5.2-5.2 5.2" />;

const bubbles = [
  { cx: 8, cy: 8.2, r: 5, colour: colors.blueChoose },
  { cx: 16.8, cy: 10.2, r: 4, colour: colors.greenChoose },
  { cx: 11.4, cy: 17, r: 4, colour: colors.buttonPink },
];

export const CommentsIcon = ({ size = 24, isFilled, isDisabled }: StatsIconProps) => (
  <Svg aria-hidden fill="none" height={size} viewBox="0 0 24 24" width={size}>
    {bubbles.map(({ colour, ...circle }) => {
      const paint = isDisabled ? colors.lightGray42 : colour;
      return (
        <Circle
          key={colour}
          {...circle}
          fill={isFilled ? paint : colors.white}
          stroke={isFilled ? colors.white : paint}
          strokeWidth={isFilled ? 1 : 1.8}
        />
      );
    })}
  </Svg>
);

export const OverviewIcon = (props: StatsIconProps) => (
  <Painted
    {...props}
    draw={({ paint }) => (
      <>
        <Path
          {...line}
          d="M8 3h9a4 4 0 0 1 4 4v10a4 4 0 0 1-4 4H8c-2.2-2 .4-4-1.4-6S4.4 11 6.2 9 5.8 5 8 3Z"
          fill={props.isFilled ? paint : 'none'}
          stroke={paint}
        />
        <Circle cx={15.2} cy={8.8} fill={colors.blueSticky} r={3.4} />
        <Circle cx={15.2} cy={8.8} fill={colors.darkPrimary} r={1.4} />
      </>
    )}
    from={colors.primaryBlue}
    to={colors.purpleChoose}
  />
);
