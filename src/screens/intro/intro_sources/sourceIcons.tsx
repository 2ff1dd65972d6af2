import { Circle, Path, Rect, type SvgProps } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';

const large = { width: 50, height: 50 };

/** A clapperboard. */
export const CreateVideoIcon = (props: SvgProps) => (
  <GradientIcon gradient={['#BC54BE', '#5802D5']} pen={2.2} {...large} {...props}>
    {paint => (
      <>
        <Rect x={5} y={16} width={30} height={19} rx={4} />
        <Path d="M5.6 14.2L33 6.4l1.5 5.2L7 19.4z" />
        <Path d="M12.6 12.3l3.4 4.5M20 10.2l3.4 4.5M27.4 8.1l3.4 4.5" />
        <Path d="M17.8 22.4v6.6l5.6-3.3z" fill={paint} strokeWidth={1.6} />
      </>
    )}
  </GradientIcon>
);

/** A picture in front of another one. */
export const GalleryPictureIcon = (props: SvgProps) => (
  <GradientIcon gradient={['#FE9900', '#FE6700']} pen={2.2} {...large} {...props}>
    <Path d="M11 6.5h20a4.5 4.5 0 0 1 4.5 4.5v14" />
    <Rect x={4.5} y={11.5} width={26} height={22} rx={4.5} />
    <Circle cx={12} cy={18.4} r={2.4} />
    <Path d="M5 29.5l6.8-5.6 5 4 5.6-6.4 8 7.6" />
  </GradientIcon>
);

/** An arrow into a phone. */
export const ImportMediaIcon = (props: SvgProps) => (
  <GradientIcon gradient={['#664FF9', '#1253FA']} pen={2.2} {...large} {...props}>
    {paint => (
      <>
        <Path d="M14 5.5h-.6A4.4 4.4 0 0 0 9 9.9v20.2a4.4 4.4 0 0 0 4.4 4.4h13.2a4.4 4.4 0 0 0 4.4-4.4V9.9a4.4 4.4 0 0 0-4.4-4.4H26" />
        <Circle cx={20} cy={30} r={1.6} fill={paint} stroke="none" />
        <Path d="M20 4.5v18M13.8 16.8l6.2 6.2 6.2-6.2" stroke="#17C868" strokeWidth={3} />
      </>
    )}
  </GradientIcon>
);
