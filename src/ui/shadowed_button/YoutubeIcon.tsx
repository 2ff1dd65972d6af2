import { Path, Rect } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';

interface Props {
  width?: number;
  height?: number;
}

export const YoutubeIcon = ({ width = 50, height = 52 }: Props) => (
  <GradientIcon
    width={width}
    height={height}
    viewBox="0 0 50 52"
    gradient={['#FE00C1', '#FF3C27']}
    line={[46, 9, 4, 43]}
    pen={2.5}
  >
    {paint => (
      <>
        <Rect x={4} y={10} width={42} height={32} rx={10} strokeWidth={3.5} />
        <Path d="M21 20.5v11l9.5-5.5z" fill={paint} />
      </>
    )}
  </GradientIcon>
);
