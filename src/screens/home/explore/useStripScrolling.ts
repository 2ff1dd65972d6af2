import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';

/** Where a strip that scrolls sideways stands, and ways to move it. */
export function useStripScrolling() {
  const ref = useRef<ScrollView>(null);
  // Distances from the strip's start, in the reading direction.
  const [offset, setOffset] = useState(0);
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  const scrollTo = (start: number) => {
    // Browsers count to the left of the start from 0 down.
    const x = Math.max(0, Math.min(start, contentWidth - width));
    ref.current?.scrollTo({ x: getIsRtl() ? -x : x, animated: true });
  };
  const step = width * 0.7;
  return {
    strip: {
      ref,
      onContentSizeChange: setContentWidth,
      onLayout: ({ nativeEvent }: { nativeEvent: { layout: { width: number } } }) =>
        setWidth(nativeEvent.layout.width),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setOffset(Math.abs(nativeEvent.contentOffset.x)),
      scrollEventThrottle: 100,
    },
    scrollToStart: () => scrollTo(0),
    goBack: offset > 1 ? () => scrollTo(offset - step) : undefined,
    goOn: offset + width < contentWidth - 1 ? () => scrollTo(offset + step) : undefined,
  };
}
