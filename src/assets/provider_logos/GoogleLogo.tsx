import Svg, { G, Path } from 'react-native-svg';

export const GoogleLogo = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <G fill="none" strokeWidth={4}>
      <Path d="M18.1 6.7A8 8 0 0 0 4.7 8.7" stroke="#ea4335" />
      <Path d="M4.75 8.6a8 8 0 0 0 0 6.8" stroke="#fbbc05" />
      <Path d="M4.7 15.3A8 8 0 0 0 17.3 18" stroke="#34a853" />
      <Path d="M17.2 18.1A8 8 0 0 0 20 12h-8" stroke="#4285f4" />
    </G>
  </Svg>
);
