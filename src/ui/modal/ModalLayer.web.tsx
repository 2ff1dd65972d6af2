import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEscape } from '@/ui/overlays/useEscape';
import { TooltipHost } from '@/ui/tooltip/TooltipHost';
import { ModalBackdrop } from './ModalBackdrop';
import { modalTimes, type PresentedModal } from './modalSettings';
import { moveElement } from './moveElement';
import { useModalExits } from './useModalExits';
import { ModalSwipeContext, useModalSwipe } from './useModalSwipe';

/** Draws one modal; the browser moves it by itself, without scripts between the frames. */
export function ModalLayer(modal: PresentedModal) {
  const { isVisible, isNotice, animationIn = 'slideInUp', animationOut = animationIn } = modal;
  const { escape, pressBackdrop } = useModalExits(modal);
  const backdropRef = useRef<View>(null);
  const contentRef = useRef<View>(null);
  const content = () => elementOf(contentRef.current);

  const move = useEffectEvent(() => {
    const way = isVisible ? 'in' : 'out';
    const times = modalTimes(modal);
    moveElement(elementOf(backdropRef.current), way, 'fadeIn', times.backdrop[way]);
    moveElement(content(), way, isVisible ? animationIn : animationOut, times.content[way]);
  });
  useLayoutEffect(() => {
    move();
    // On its way out it takes no more presses, and lets none through.
    content().inert = !isVisible;
  }, [isVisible]);

  useLayoutEffect(() => {
    if (isNotice || content().contains(document.activeElement)) return;
    content().focus({ preventScroll: true });
  }, [isNotice]);

  useEscape(isVisible ? escape : undefined);

  const swipe = useModalSwipe({
    ...modal,
    drag: distance => void (content().style.translate = `0 ${distance}px`),
    letGo: () => {
      const { translate } = content().style;
      content().style.translate = '';
      content().animate([{ translate }, { translate: '0 0' }], {
        duration: 200,
        easing: 'ease-out',
      });
    },
  });

  return (
    <View {...(isNotice && keepsFocus)} style={[StyleSheet.absoluteFill, styles.layer]}>
      <View ref={backdropRef} style={StyleSheet.absoluteFill}>
        <ModalBackdrop {...modal} onPress={pressBackdrop} />
      </View>
      <View
        ref={contentRef}
        {...(!isNotice && { role: 'dialog', 'aria-modal': true })}
        aria-label={modal.accessibilityLabel}
        tabIndex={-1}
        dataSet={modal.dataSet}
        testID={modal.dataSet?.cy}
        pointerEvents={isVisible ? 'box-none' : 'none'}
        style={[styles.content, modal.style]}
      >
        <ModalSwipeContext value={swipe}>
          <TooltipHost>{modal.children}</TooltipHost>
        </ModalSwipeContext>
      </View>
    </View>
  );
}

/** A press on it would else take the focus from the field that somebody writes in. */
const keepsFocus = { onMouseDown: (event: Event) => event.preventDefault() };

const styles = StyleSheet.create({
  layer: {
    // Low windows scroll over the page, not over what lies on it.
    position: 'fixed' as 'absolute',
    // Clipped, not hidden: a field focused on its way in would scroll the page.
    overflow: 'clip' as 'hidden',
  },
  content: { flex: 1, justifyContent: 'center', outlineStyle: 'none' as 'solid' },
});
