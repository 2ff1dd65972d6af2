import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { YoutubeIcon } from '@/ui/shadowed_button/YoutubeIcon';
import { colors } from '@/ui/theme/theme';

const grey = colors.lightGray39;

const Logo = ({ children }: { children: ReactNode }) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
    {children}
  </Svg>
);

const SlidesLogo = () => (
  <Logo>
    <Rect x={3.5} y={1.5} width={13} height={17} rx={2.4} stroke={grey} strokeWidth={1.6} />
    <Rect x={6.6} y={8} width={6.8} height={5} rx={0.8} stroke={grey} strokeWidth={1.5} />
  </Logo>
);

const CircleFLogoIcon = () => (
  <Logo>
    <Circle cx={10} cy={10} r={8.2} stroke={grey} strokeWidth={1.6} />
    <Path
      d="M12.8 6.2h-1a1.8 1.8 0 0 0-1.8 1.8v9.6M7.6 10.6h4.6"
      stroke={grey}
      strokeWidth={1.7}
      strokeLinecap="round"
    />
  </Logo>
);

const PhotosLogo = () => (
  <Logo>
    <Rect x={2} y={2} width={16} height={16} rx={4.6} stroke={grey} strokeWidth={1.6} />
    <Circle cx={10} cy={10} r={3.6} stroke={grey} strokeWidth={1.6} />
    <Circle cx={14.4} cy={5.6} r={1} fill={grey} />
  </Logo>
);

const SlideDeckLogoIcon = () => (
  <Logo>
    <Path d="M8.6 2.4a8 8 0 1 1-1.2 15.2" stroke={grey} strokeWidth={1.6} strokeLinecap="round" />
    <Rect x={1.6} y={5.4} width={9.2} height={9.2} rx={1.8} fill={grey} />
    <Path
      d="M5 12.6V7.4h1.7a1.6 1.6 0 0 1 0 3.2H5"
      stroke={colors.white}
      strokeWidth={1.3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Logo>
);

const NoteLogo = () => (
  <Logo>
    <Path
      d="M11 2.4v11a3.3 3.3 0 1 1-3.3-3.3M11 2.4a4.8 4.8 0 0 0 4.8 4.8"
      stroke={grey}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </Logo>
);

/** Where intros can be imported from, now or one day. */
export const importLogos = [
  <SlidesLogo key="slides" />,
  <YoutubeIcon key="youtube" width={20} height={20} />,
  <CircleFLogoIcon key="f" />,
  <PhotosLogo key="photos" />,
  <SlideDeckLogoIcon key="deck" />,
  <NoteLogo key="note" />,
];
