import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { usePageWidth } from './usePageWidth';

/** One page of buttons, which stand together at its end. */
export function SwipePage({ children }: { children: ReactNode }) {
  const width = usePageWidth();
  return <View style={[styles.page, { width }]}>{children}</View>;
}

const styles = StyleSheet.create({
  page: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: calcWidth(3),
  },
});
