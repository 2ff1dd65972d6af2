import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { Sheet } from '@/ui/sheet/Sheet';

/** The sheet of the share panel; on a wide window a small one at the share button. */
export function SharePanelModal({ children, ...sheet }: ComponentProps<typeof Sheet>) {
  const isMenu = useIsWideWindow();
  return (
    <Sheet menuWidth={440} {...sheet}>
      <ScrollView
        style={styles.scroll}
        contentContainerStyle={[styles.content, isMenu && styles.inMenu]}
      >
        {children}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: calcWidth(600),
    gap: calcHeight(20),
    paddingHorizontal: calcWidth(20),
    paddingTop: calcHeight(8),
    paddingBottom: calcHeight(28),
  },
  // The closed list of share modes leaves its gap at the end.
  inMenu: { paddingTop: 20, paddingBottom: 4 },
});
