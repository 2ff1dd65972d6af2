import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import type { LoadingBarFillProps } from './loadingBarProps';

export function LoadingBarFill({ missing, duration, style }: LoadingBarFillProps) {
  const offset = getIsRtl() ? missing : -missing;
  const [translateX] = useState(() => new Animated.Value(offset));
  useEffect(() => {
    const easing = Easing.bezier(0.42, 0, 1, 1);
    Animated.timing(translateX, {
      toValue: offset,
      duration,
      easing,
      useNativeDriver: true,
    }).start();
  }, [translateX, offset, duration]);
  return <Animated.View style={[style, { transform: [{ translateX }] }]} />;
}
