import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { inBrowser, IS_IOS } from '@/platform/os';

/** iOS has no live regions: there a text that appears by itself must be read out on request. */
export function useAnnounced(text: string) {
  useEffect(() => {
    if (text && IS_IOS && !inBrowser) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
