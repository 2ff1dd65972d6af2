/** What creators choose from for texts, grounds, fills and lines. */
export const itemColors = [
  '#ffffff',
  '#111827',
  '#6b7280',
  '#1253fa',
  '#38bdf8',
  '#14b8a6',
  '#22c55e',
  '#facc15',
  '#fb923c',
  '#ef4444',
  '#ec4899',
  '#8b5cf6',
] as const;

export const [WHITE, INK] = itemColors;
export const NEW_SHAPE_FILL = '#1253fa';
