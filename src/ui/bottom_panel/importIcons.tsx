import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** Drawn on a square of 39, the size at which the import menu shows them. */
const Icon = ({ children }: { children: ReactNode }) => (
  <Svg width={39} height={39} viewBox="0 0 39 39" fill="none">
    {children}
  </Svg>
);

export const PowerpointIcon = () => (
  <Icon>
    <Rect x="4" y="5" width="31" height="24" rx="5" fill="#D35230" />
    <Path d="M19.5 29v5M13 34.5h13" stroke="#D35230" strokeWidth="3" strokeLinecap="round" />
    <Path d="M18 11a6.5 6.5 0 1 0 6.5 6.5H18z" fill={colors.white} />
    <Path d="M21 9.5a6 6 0 0 1 5.5 5.5H21z" fill={colors.white} />
  </Icon>
);

export const GoogleSlidesIcon = () => (
  <Icon>
    <Path d="M8 8a4 4 0 0 1 4-4h11l8 8v19a4 4 0 0 1-4 4H12a4 4 0 0 1-4-4z" fill="#F5B912" />
    <Path d="M23 4l8 8h-5a3 3 0 0 1-3-3z" fill="#D99A00" />
    <Rect x="13" y="18" width="13" height="10" rx="1.5" stroke={colors.white} strokeWidth="2.5" />
  </Icon>
);

export const InstagramIcon = () => (
  <Icon>
    <Rect x="5.5" y="5.5" width="28" height="28" rx="8.5" stroke={colors.black} strokeWidth="3" />
    <Circle cx="19.5" cy="19.5" r="6.5" stroke={colors.black} strokeWidth="3" />
    <Circle cx="27.4" cy="11.6" r="1.9" fill={colors.black} />
  </Icon>
);

export const FacebookIcon = () => (
  <Icon>
    <Circle cx="19.5" cy="19.5" r="15.5" fill="#1877F2" />
    <Path
      d="M24.5 13h-2a3 3 0 0 0-3 3v19M15 21.5h8.5"
      stroke={colors.white}
      strokeWidth="3.4"
      strokeLinecap="round"
    />
  </Icon>
);

const note = 'M21 6v18.5a5.5 5.5 0 1 1-5.5-5.5M21 6a8.5 8.5 0 0 0 8.5 8.5';

export const TiktokIcon = () => (
  <Icon>
    <Path d={note} stroke="#25F4EE" strokeWidth="4" transform="translate(-1.6 -1)" />
    <Path d={note} stroke="#FE2C55" strokeWidth="4" transform="translate(1.6 1)" />
    <Path d={note} stroke={colors.black} strokeWidth="4" />
  </Icon>
);
