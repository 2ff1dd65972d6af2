import { View, type ViewProps } from 'react-native';
import { softShadow, type SoftShadow } from './softShadow';

/**
 * A box with a soft shadow. The shadow follows the box's own outline: give it the corner radius of
 * what it holds.
 */
export function ShadowBox({ distance, offset, color, style, ...props }: ViewProps & SoftShadow) {
  return <View style={[softShadow({ distance, offset, color }), style]} {...props} />;
}
