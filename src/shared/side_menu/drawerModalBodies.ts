import type { ComponentType } from 'react';
import type { EDrawerModal } from '@/core/home_state/menuStateSlice';

export interface DrawerModalBodyProps {
  isVisible: boolean;
  /** Slides the panel out. */
  onClosePanel: () => void;
}

type DrawerModalBodies = Partial<Record<EDrawerModal, ComponentType<DrawerModalBodyProps>>>;

export const drawerModalBodies: DrawerModalBodies = {};

/** The root fills the table at start: what the panels show stands above this folder. */
export function registerDrawerModals(bodies: DrawerModalBodies) {
  Object.assign(drawerModalBodies, bodies);
}
