import Svg, { Path } from 'react-native-svg';

export const MicrosoftLogo = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Path d="M2.5 2.5h9v9h-9z" fill="#f25022" />
    <Path d="M12.5 2.5h9v9h-9z" fill="#7fba00" />
    <Path d="M2.5 12.5h9v9h-9z" fill="#00a4ef" />
    <Path d="M12.5 12.5h9v9h-9z" fill="#ffb900" />
  </Svg>
);
