import { useRef, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { VeskOptions } from './VeskOptions';

/** One card is open at a time. */
let opened: SwipeableMethods | null = null;

/** Swiped to the right, the card uncovers the way to delete it. */
export function SwipeCard({ onDelete, children }: { onDelete: () => void; children: ReactNode }) {
  const { t } = useTranslation();
  const card = useRef<SwipeableMethods>(null);
  const [isOut, setIsOut] = useState(false);

  return (
    <Swipeable
      ref={card}
      // To the other side there is nothing but the way back.
      dragOffsetFromRightEdge={isOut ? 10 : 1000}
      overshootLeft={false}
      leftThreshold={40}
      onSwipeableOpenStartDrag={() => setIsOut(true)}
      onSwipeableWillOpen={() => {
        if (opened !== card.current) opened?.close();
        opened = card.current;
      }}
      onSwipeableClose={() => {
        setIsOut(false);
        if (opened === card.current) opened = null;
      }}
      renderLeftActions={(_progress, dragX) => (
        <VeskOptions t={t} dragX={dragX} isCovered={!isOut} onDelete={onDelete} />
      )}
    >
      {children}
    </Swipeable>
  );
}
