import type { ComponentProps } from 'react';
import { Circle, Path, Rect } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';

/** The gradient begins at the bottom, unless told otherwise. */
const Drawing = (props: ComponentProps<typeof GradientIcon>) => (
  <GradientIcon
    width={50}
    height={52}
    viewBox="0 0 50 52"
    line={[0, 52, 0, 0]}
    pen={2.6}
    {...props}
  />
);

/** From the upper right corner into the opposite one. */
const slanting = [50, 0, 0, 52] as const;

/** A sheet with a chosen and another option. */
export const MultiChoiceIcon = () => (
  <Drawing gradient={['#664FF9', '#1253FA']}>
    {paint => (
      <>
        <Rect x={5} y={3} width={40} height={46} rx={7} />
        <Circle cx={15.5} cy={18} r={4.6} />
        <Circle cx={15.5} cy={18} r={1.9} fill={paint} stroke="none" />
        <Circle cx={15.5} cy={34} r={4.6} />
        <Path d="M26 16h12M26 21h7M26 32h12M26 37h7" />
      </>
    )}
  </Drawing>
);

/** A pencil writes into a text box. */
export const OpenEndedIcon = () => (
  <Drawing gradient={['#FE9900', '#FE6700']} line={slanting}>
    <Path d="M27 9H10a6 6 0 0 0-6 6v25a6 6 0 0 0 6 6h25a6 6 0 0 0 6-6V25" />
    <Path d="M40.2 5.2a3.6 3.6 0 0 1 5.1 5.1L27.5 28.1l-7.4 2.3 2.3-7.4zM36.4 9l5.1 5.1" />
    <Path d="M12 38h17" />
  </Drawing>
);

/** A board on a stand with the bars of a chart. */
export const SurveyIcon = () => (
  <Drawing gradient={['#17C8A8', '#0FA3A3']} line={slanting}>
    <Path d="M3 6h44M25 2v4M25 38v5M25 43l-8 6M25 43l8 6" />
    <Path d="M7 6v26a6 6 0 0 0 6 6h24a6 6 0 0 0 6-6V6" />
    <Path d="M15 31v-7M21.7 31V15M28.3 31V20M35 31V12" />
  </Drawing>
);
