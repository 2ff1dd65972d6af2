import type { SummaryCard } from '@/data/content/records/veskRecords';

/** What the panel below the cards offers. */
export const EditableProp = { color: 0, font: 1 } as const;
export type EditableProp = (typeof EditableProp)[keyof typeof EditableProp];

const nextAlignment = { center: 'right', right: 'left', left: 'center' } as const;

export const getNextAlignment = ({ align }: SummaryCard): SummaryCard['align'] =>
  nextAlignment[align] ?? 'center';
