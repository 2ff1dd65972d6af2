import { useId } from 'react';
import Svg, { Circle, Defs, G, Mask, Path, Rect } from 'react-native-svg';

export function AppleLogo() {
  const bite = useId();
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24">
      <Defs>
        <Mask id={bite}>
          <Rect width={24} height={24} fill="#fff" />
          <Circle cx={21.6} cy={11.4} r={3.7} fill="#000" />
        </Mask>
      </Defs>
      <G mask={`url(#${bite})`}>
        <Path
          d="M12 8.2c1.3-.9 2.8-1.3 4.2-1.1 2.8.4 4.4 2.8 4.3 5.8-.1 3.9-2.6 8.1-5.1 8.1-1.2 0-2-.6-3.4-.6s-2.2.6-3.4.6c-2.5 0-5-4.2-5.1-8.1-.1-3 1.5-5.4 4.3-5.8 1.4-.2 2.9.2 4.2 1.1z"
          fill="#000"
        />
      </G>
      <Path d="M12.2 6.3c-.2-2.1 1.4-3.9 3.5-4.1.2 2.2-1.4 4-3.5 4.1z" fill="#000" />
    </Svg>
  );
}
