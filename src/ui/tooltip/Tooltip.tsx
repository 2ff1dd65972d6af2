import { use, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import type { TooltipSettings } from './openTooltip';
import { TooltipHostContext } from './TooltipHost';

export interface TooltipMethods {
  show: () => void;
  hide: () => void;
}

interface Props extends TooltipSettings {
  /** What the bubble points at. */
  children: ReactNode;
  initialVisible?: boolean;
  /** Receives the way to open and close the bubble; good for as long as the owner keeps it. */
  methodsRef?: { current: TooltipMethods | null | undefined };
  showChildInTooltip?: boolean;
}

let lastId = 0;

/** A hint that points at its children. Nothing closes it by time: owners hide it from a timer. */
export function Tooltip({
  children,
  initialVisible = false,
  methodsRef,
  showChildInTooltip = false,
  ...settings
}: Props) {
  const tooltips = use(TooltipHostContext);
  const [id] = useState(() => ++lastId);
  const [isVisible, setIsVisible] = useState(initialVisible);
  const [methods] = useState<TooltipMethods>(() => ({
    show: () => setIsVisible(true),
    hide: () => setIsVisible(false),
  }));
  const anchor = useRef<View>(null);

  useLayoutEffect(() => {
    if (methodsRef) methodsRef.current = methods;
    const copy = showChildInTooltip ? children : undefined;
    if (isVisible) tooltips?.put({ ...settings, id, anchor, hide: methods.hide, copy });
    else tooltips?.remove(id);
  });
  useLayoutEffect(() => () => tooltips?.remove(id), [tooltips, id]);

  return (
    <View ref={anchor} collapsable={false}>
      {children}
    </View>
  );
}
