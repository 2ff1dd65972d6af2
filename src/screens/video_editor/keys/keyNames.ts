const isMac = /Mac|iPhone|iPad/.test(globalThis.navigator?.userAgent ?? '');

/** As the creator's own keyboard has it: "⌘Z" or "Ctrl+Z". */
const withCommand = (key: string) => (isMac ? `⌘${key}` : `Ctrl+${key}`);
const withShift = (key: string) => (isMac ? `⇧${key}` : `Shift+${key}`);

export const keyNames = {
  play: 'Space',
  frame: '← →',
  seconds: withShift('← →'),
  start: 'Home',
  end: 'End',
  split: 'S',
  cut: 'B',
  cutLeft: 'Q',
  cutRight: 'W',
  remove: isMac ? '⌫' : 'Delete',
  copy: withCommand('C'),
  paste: withCommand('V'),
  duplicate: withCommand('D'),
  selectAll: withCommand('A'),
  group: withCommand('G'),
  ungroup: isMac ? '⇧⌘G' : 'Ctrl+Shift+G',
  write: isMac ? '⏎' : 'Enter',
  undo: withCommand('Z'),
  redo: isMac ? '⇧⌘Z' : 'Ctrl+Shift+Z',
  snap: 'N',
  fit: withShift('Z'),
  shift: withCommand('← →'),
  layer: withCommand('↑ ↓'),
  nudge: isMac ? '⌥ ← → ↑ ↓' : 'Alt+← → ↑ ↓',
  leave: 'Esc',
};
