import Svg, { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

export const BackArrowIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill="none" {...props}>
    <Path
      d="M11 5l-7 7 7 7M4 12h16"
      stroke={props.color ?? colors.white}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

export const PlayIcon = (props: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...props}>
    <Circle cx={20} cy={20} r={20} fill={colors.white} />
    <Path d="M16 12.5v15a1 1 0 001.5.9l12-7.5a1 1 0 000-1.8l-12-7.5a1 1 0 00-1.5.9z" />
  </Svg>
);

export const PauseIcon = (props: SvgProps) => (
  <Svg width={40} height={40} viewBox="0 0 40 40" {...props}>
    <Circle cx={20} cy={20} r={20} fill={colors.white} />
    <Rect x={13} y={12} width={5} height={16} rx={1.5} />
    <Rect x={22} y={12} width={5} height={16} rx={1.5} />
  </Svg>
);

export const MusicNoteIcon = (props: SvgProps) => (
  <Svg width={96} height={96} viewBox="0 0 96 96" {...props}>
    <Circle cx={48} cy={48} r={48} fill={colors.primaryBlue} />
    <Path
      d="M38 62V33l26-6v29"
      fill="none"
      stroke={colors.white}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Circle cx={32} cy={62} r={6.5} fill={colors.white} />
    <Circle cx={58} cy={56} r={6.5} fill={colors.white} />
  </Svg>
);
