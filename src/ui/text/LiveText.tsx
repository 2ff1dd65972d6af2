import { Children, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { BaseText, type TextProps } from './BaseText';

/** Screen readers of phones read it out when it comes, and when it says something else. */
export function LiveText(props: TextProps) {
  const parts = Children.toArray(props.children);
  const text = parts.filter(part => typeof part !== 'object').join('');
  const announce = useEffectEvent(() => AccessibilityInfo.announceForAccessibility(text));
  // A number that counts on is no news.
  const words = text.replace(/\d+/g, '').trim();
  useEffect(() => {
    if (words) announce();
  }, [words]);
  return <BaseText {...props} />;
}
