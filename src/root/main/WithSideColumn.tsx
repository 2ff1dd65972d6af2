import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { DrawerContent } from '@/screens/home/drawer/DrawerContent';
import { Gliding } from '@/ui/motion/Gliding';
import { useInSight } from '@/ui/motion/useInSight';
import { useFocusInside } from '@/shared/side_menu/useFocusInside';
import { useInert } from '@/shared/side_menu/useInert';
import { closeSideMenu, useIsColumnOpen } from '@/shared/side_menu/sideMenu';
import { useHasColumn } from '@/shared/side_menu/useHasColumn';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Exits } from '@/ui/overlays/Exits';
import { WEB_DRAWER_WIDTH } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';

/**
 * The web app's side menu beside its screens. A narrow window has no room for it: there it slides
 * over them when asked for.
 */
export function WithSideColumn({ children }: { children: ReactNode }) {
  const isBeside = useHasColumn();
  const isOpen = useIsColumnOpen();
  const isOver = isOpen && !isBeside;
  const isInSight = useInSight(isBeside || isOpen, SLIDE_MS);
  const column = useRef<View>(null);
  useFocusInside(column, isOver);
  const screens = useInert(isOver);
  useEffect(() => {
    if (isBeside) closeSideMenu();
  }, [isBeside]);

  const away = getIsRtl() ? WEB_DRAWER_WIDTH : -WEB_DRAWER_WIDTH;
  return (
    <View style={styles.row}>
      <Gliding
        ref={column}
        duration={isBeside ? 0 : SLIDE_MS}
        isGone={!isBeside && !isOpen}
        tabIndex={-1}
        x={isBeside || isOpen ? 0 : away}
        style={[styles.column, !isBeside && styles.sliding, isOver && styles.shadow]}
      >
        {isInSight && <DrawerContent />}
      </Gliding>
      <View {...screens} role="main" style={styles.screens}>
        {children}
      </View>
      {isOver && (
        <>
          <Backdrop testID="side-column-backdrop" onPress={closeSideMenu} style={styles.backdrop} />
          <Exits onLeave={closeSideMenu} />
        </>
      )}
    </View>
  );
}

const SLIDE_MS = 160;

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  column: {
    width: WEB_DRAWER_WIDTH,
    backgroundColor: colors.white,
    outlineStyle: 'none' as 'solid',
  },
  sliding: { position: 'absolute', zIndex: 2, top: 0, bottom: 0, start: 0 },
  shadow: shadows.floating,
  screens: { flex: 1 },
  backdrop: { zIndex: 1, backgroundColor: colors.transparentBlack },
});
