import { useEffect, useImperativeHandle, useRef, Children } from 'react';
import { AccessibilityInfo } from 'react-native';
import { inBrowser } from '@/platform/os';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { BaseText, type TextProps, type TextRef } from './BaseText';
import { keepHeading } from './headings';

/** The app's text. Its role does on phones what browsers do by themselves. */
export function Text(props: TextProps) {
  const role = props.role ?? props.accessibilityRole;
  if (inBrowser) return <BaseText {...props} />;
  if (role === 'alert' || role === 'status') return <LiveText {...props} />;
  if (role === 'header' || role === 'heading') return <HeadingText {...props} />;
  return <BaseText {...props} />;
}

/** Screen readers of phones go on from it when it belongs to a new screen or dialog. */
function HeadingText({ ref, ...props }: TextProps) {
  const heading = useRef<TextRef>(null);
  useImperativeHandle(ref, () => heading.current!);
  useEffect(() => keepHeading(heading.current!), []);
  return <BaseText ref={heading} {...props} />;
}

/** Screen readers of phones read it out when it comes, and when it says something else. */
function LiveText(props: TextProps) {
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
