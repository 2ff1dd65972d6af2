import { inBrowser } from '@/platform/os';
import { BaseText, type TextProps } from './BaseText';
import { HeadingText } from './HeadingText';
import { LiveText } from './LiveText';

/** The app's text. Its role does on phones what browsers do by themselves. */
export function Text(props: TextProps) {
  const role = props.role ?? props.accessibilityRole;
  if (inBrowser) return <BaseText {...props} />;
  if (role === 'alert' || role === 'status') return <LiveText {...props} />;
  if (role === 'header' || role === 'heading') return <HeadingText {...props} />;
  return <BaseText {...props} />;
}
