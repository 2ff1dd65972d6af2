import { View, type ViewStyle } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import type { LoadingBarFillProps } from './loadingBarProps';

export function LoadingBarFill({ missing, duration, style }: LoadingBarFillProps) {
  const moving = {
    transform: [{ translateX: getIsRtl() ? missing : -missing }],
    transitionProperty: 'transform',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: 'cubic-bezier(0.42, 0, 1, 1)',
  } as ViewStyle;
  return <View style={[style, moving]} />;
}
