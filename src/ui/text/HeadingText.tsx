import { useEffect, useImperativeHandle, useRef } from 'react';
import { BaseText, type TextProps, type TextRef } from './BaseText';
import { keepHeading } from './headings';

/** Screen readers of phones go on from it when it belongs to a new screen or dialog. */
export function HeadingText({ ref, ...props }: TextProps) {
  const heading = useRef<TextRef>(null);
  useImperativeHandle(ref, () => heading.current!);
  useEffect(() => keepHeading(heading.current!), []);
  return <BaseText ref={heading} {...props} />;
}
