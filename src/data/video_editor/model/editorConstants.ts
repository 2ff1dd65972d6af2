export const MAX_UNDO_REDO_STACK_SIZE = 20;
export const MAX_ASSET_FILE_SIZE_MB = 200;
/** How long the timeline panel takes to fold, in ms. */
export const IS_EXPANDED_TRANSITION_TS = 500;
/** Width of a bucket of the positions maps, in seconds. */
export const POSITIONS_MAP_STEP = 1;
/** How long an item is that brings no length of its own, in seconds. */
export const DEFAULT_ITEM_SECONDS = 8;
export const MIN_ITEM_SECONDS = 0.5;

// The editor's layout, in pixels.
export const PRIMARY_SIDEBAR_WIDTH = 62;
export const SECONDARY_SIDEBAR_WIDTH = 320;
export const SETTINGS_SIDEBAR_WIDTH = 200;
export const TOP_BAR_HEIGHT = 58;
export const TIMELINE_CONTROLS_HEIGHT = 46;
export const SPACING = 12;

/** Hosts what the editor draws outside its layout. */
export const videoEditorPortal: { current: unknown } = { current: null };
