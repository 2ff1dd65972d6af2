import type { MenuPlace } from './menuPlace';

/** On phones all sheets rise from the lower edge. */
export const useMenuPlace = (_isOpen: boolean, _width?: number): MenuPlace | null => null;
