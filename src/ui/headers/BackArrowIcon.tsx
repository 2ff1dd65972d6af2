import Svg, { Path, type SvgProps } from 'react-native-svg';

/** An arrow to the left on an area of 41 by 41, in its `fill`. */
export function BackArrowIcon({ fill, ...props }: SvgProps) {
  return (
    <Svg width={41} height={41} viewBox="0 0 41 41" fill="none" {...props}>
      <Path
        d="M19 13.5 12 20.5l7 7M12.5 20.5H29"
        stroke={fill}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
