import Svg, { Path, type SvgProps } from 'react-native-svg';

export function SearchIcon({ color, ...props }: SvgProps) {
  return (
    <Svg width={41} height={41} viewBox="0 0 41 41" fill="none" {...props}>
      <Path
        d="M18.5 26.5a8 8 0 1 0 0-16 8 8 0 0 0 0 16Zm5.9-2.1 6.1 6.1"
        stroke={color}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
