import { colors, fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { CLIP_HEIGHT, HEADS_WIDTH, ROW_HEIGHT, RULER_HEIGHT } from './timelineLayout';

/** By kind of item. */
const grounds = {
  video: colors.blueSticky,
  image: colors.blueSticky,
  gif: colors.blueSticky,
  text: colors.orangeSticky,
  shape: colors.pink,
  group: colors.lightblue4,
  audio: colors.turqSticky,
};

/**
 * Thousands of clips stay fluid as one node each: their places follow one variable, the zoom in pixels
 * per second, and what shows only on some of them comes from rules instead of nodes.
 */
export const timelineCss = `
.tl-clip {
  position: absolute;
  left: calc(var(--zoom) * var(--start) * 1px);
  width: max(3px, calc(var(--zoom) * var(--length) * 1px - 1px));
  height: ${CLIP_HEIGHT}px;
  margin-top: ${(ROW_HEIGHT - CLIP_HEIGHT) / 2}px;
  box-sizing: border-box;
  padding: 3px 9px;
  /* Unlike a hidden overflow this lets names stay in sight. */
  overflow: clip;
  white-space: nowrap;
  text-overflow: ellipsis;
  border-radius: 7px;
  border: 0;
  outline: 0;
  font: 12px/16px ${fontFamilies.GilroyMedium};
  color: ${editorTones.text};
  text-align: start;
  cursor: grab;
  user-select: none;
  touch-action: none;
  contain: strict;
  scroll-margin: ${RULER_HEIGHT + 4}px 12px 12px ${HEADS_WIDTH + 12}px;
  background-repeat: repeat-x;
  background-size: auto 100%;
  box-shadow: inset 0 0 0 1px ${colors.overviewDividerTransparent};
}
${Object.entries(grounds)
  .map(([kind, color]) => `.tl-clip[data-kind=${kind}] { background-color: ${color}; }`)
  .join('\n')}
.tl-name { position: sticky; left: ${HEADS_WIDTH + 9}px; }
.tl-on-picture {
  padding: 1px 5px;
  border-radius: 4px;
  color: ${colors.white};
  background: ${colors.transparentBlack2};
}
.tl-clip:hover { box-shadow: inset 0 0 0 1.5px ${colors.lightPrimaryBlue}; }
.tl-clip[aria-pressed=true] { box-shadow: inset 0 0 0 2px ${editorTones.accent}; z-index: 1; }
.tl-clip:focus-visible { outline: 2px solid ${editorTones.accent}; outline-offset: 1px; z-index: 2; }
.tl-clip::before, .tl-clip::after {
  position: absolute;
  top: 0;
  bottom: 0;
  width: 8px;
  cursor: ew-resize;
}
.tl-clip:hover::before, .tl-clip:hover::after,
.tl-clip[aria-pressed=true]::before, .tl-clip[aria-pressed=true]::after {
  content: '';
  background: linear-gradient(${colors.white}, ${colors.white}) center / 2px 14px no-repeat ${editorTones.accent};
}
.tl-clip::before { left: 0; }
.tl-clip::after { right: 0; }
.tl-clip[data-hidden] { opacity: 0.45; }
.tl-clip[data-dragged] { opacity: 0.35; }
.tl-split .tl-clip { cursor: crosshair; }
.tl-split .tl-clip::before, .tl-split .tl-clip::after { display: none; }
.tl-split .tl-clip:hover::after {
  display: block;
  left: var(--cut);
  right: auto;
  width: 2px;
  cursor: inherit;
  background: ${editorTones.guide};
  box-shadow: 0 0 0 1px ${colors.white};
}
.tl-ghost { will-change: transform; opacity: 0.9; z-index: 6; pointer-events: none; cursor: grabbing; }
.tl-step {
  position: absolute;
  inset-inline: 0;
  bottom: 0;
  padding: 1px 9px;
  overflow: hidden;
  text-overflow: ellipsis;
  font-size: 11px;
  line-height: 15px;
  text-shadow: none;
  color: ${colors.white};
  background: ${colors.transparentBlack2};
}
.tl-step[data-failed] { background: ${editorTones.danger}; }
.tl-step button {
  margin-inline-start: 6px;
  padding: 0;
  border: 0;
  background: none;
  color: inherit;
  font: inherit;
  text-decoration: underline;
  cursor: pointer;
}
.tl-row { position: absolute; left: 0; right: 0; height: ${ROW_HEIGHT}px; box-sizing: border-box; border-bottom: 1px solid ${editorTones.line}; }
.tl-row[data-chosen] { background: ${editorTones.chosen}; }
.tl-gap {
  position: absolute;
  left: calc(var(--zoom) * var(--start) * 1px);
  width: calc(var(--zoom) * var(--length) * 1px);
  height: ${CLIP_HEIGHT}px;
  margin-top: ${(ROW_HEIGHT - CLIP_HEIGHT) / 2}px;
  border-radius: 7px;
  pointer-events: none;
  background: repeating-linear-gradient(135deg, ${editorTones.edge} 0 3px, transparent 4px 10px);
}
.tl-head {
  display: flex;
  align-items: center;
  justify-content: center;
  width: 100%;
  height: ${ROW_HEIGHT}px;
  padding: 0;
  border: 0;
  border-bottom: 1px solid ${editorTones.line};
  box-sizing: border-box;
  background: ${editorTones.panel};
  color: ${editorTones.quietText};
  cursor: pointer;
}
.tl-head:hover { background: ${editorTones.hover}; }
.tl-head[aria-pressed=true] { background: ${editorTones.chosen}; color: ${editorTones.accent}; }
.tl-head:focus-visible { outline: 2px solid ${editorTones.accent}; outline-offset: -2px; }
.tl-playhead {
  position: absolute;
  z-index: 4;
  left: -1px;
  width: 2px;
  /* Nothing is laid out or painted anew while it runs. */
  transform: translateX(calc(var(--zoom) * var(--at) * 1px));
  will-change: transform;
  pointer-events: none;
  background: ${editorTones.accent};
}
.tl-playhead::before {
  content: '';
  display: block;
  /* On the ruler, however far the layers are scrolled. */
  position: sticky;
  top: 0;
  margin-left: -5px;
  width: 12px;
  height: 14px;
  border-radius: 3px 3px 6px 6px;
  background: ${editorTones.accent};
}
.tl-ruler { position: sticky; top: 0; z-index: 3; height: ${RULER_HEIGHT}px; cursor: pointer; touch-action: none; background: ${editorTones.panel}; border-bottom: 1px solid ${editorTones.line}; box-sizing: border-box; }
.tl-snap { position: absolute; top: 0; bottom: 0; width: 1px; z-index: 5; pointer-events: none; background: ${editorTones.guide}; }
.tl-note {
  position: fixed;
  z-index: 7;
  margin: -30px 0 0 14px;
  padding: 2px 7px;
  border-radius: 6px;
  font: 12px/18px ${fontFamilies.GilroyMedium};
  font-variant-numeric: tabular-nums;
  color: ${colors.white};
  background: ${colors.darkPrimary};
  pointer-events: none;
}
.tl-border { position: absolute; left: 0; right: 0; height: 3px; margin-top: -2px; z-index: 5; pointer-events: none; border-radius: 2px; background: ${editorTones.accent}; }
`;
