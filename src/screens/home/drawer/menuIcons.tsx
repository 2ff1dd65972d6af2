import Compass from 'lucide-react-native/icons/compass';
import MessageCircleHeart from 'lucide-react-native/icons/message-circle-heart';
import UserRound from 'lucide-react-native/icons/user-round';
import UsersRound from 'lucide-react-native/icons/users-round';
import Svg, { Path, Rect, type SvgProps } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';
import { colors } from '@/ui/theme/theme';

const line = { strokeWidth: 1.5, color: colors.primaryBlue };

type IconProps = Pick<SvgProps, 'width' | 'height' | 'style'>;

export const ExploreIcon = (props: IconProps) => <Compass {...line} {...props} />;
export const HelpIcon = (props: IconProps) => <MessageCircleHeart {...line} {...props} />;
export const InviteCollaboratorsIcon = (props: IconProps) => <UsersRound {...line} {...props} />;
export const ProfileIcon = (props: IconProps) => <UserRound {...line} {...props} />;

/** Four tiles in two columns. */
export const MyVesksIcon = (props: IconProps) => (
  <GradientIcon
    width={18}
    height={24}
    viewBox="0 0 18 24"
    gradient={[colors.backgroundPurple, colors.primaryBlue]}
    line={[0, 22, 0, 2]}
    {...props}
  >
    {paint =>
      tiles.map(([x, y, height]) => (
        <Rect
          key={`${x} ${y}`}
          x={x}
          y={y}
          width={7}
          height={height}
          rx={2}
          stroke={paint}
          strokeWidth={1.4}
        />
      ))
    }
  </GradientIcon>
);

const tiles = [
  [1, 3, 10],
  [1, 16, 5],
  [10, 3, 5],
  [10, 11, 10],
];

/** A pie chart; one slice stands out. */
export const DashboardIcon = (props: IconProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" fill={colors.primaryBlue} {...props}>
    <Path d="M10.6 3.6v9.2l6.6 6.5A9.3 9.3 0 1 1 10.6 3.6Z" />
    <Path d="M12.6 12.2v-9a9.3 9.3 0 0 1 8.6 7.2Z" />
    <Path d="m13.3 14 8.2-1.7a9.3 9.3 0 0 1-2.8 6.9Z" />
  </Svg>
);
