import type { industryTags, useCaseTags } from '../demo/exploreTags';

type Tag = (typeof useCaseTags)[number] | (typeof industryTags)[number];

/** Lines on a field of 24 by 24. */
const lines: Record<Tag, string> = {
  onboarding: 'M4 21V5l9-2v18M13 5h6v16M2 21h20M10 12v1',
  safety: 'M3 18h18M5 18v-3a7 7 0 0 1 14 0v3M10 8.5V5h4v3.5M10 8v5M14 8v5',
  compliance: 'M6 3h9l4 4v14H6zM9 13l2.5 2.5L16 11',
  sales: 'M3 17l6-6 4 4 8-9M15 6h6v6',
  customer_service: 'M4 14v-2a8 8 0 0 1 16 0v2M4 13h3v6H4zM17 13h3v6h-3zM19 19c0 2-3 2.5-6 2.5',
  leadership: 'M6 21V3M6 4h13l-3 4.5L19 13H6',
  product_knowledge: 'M12 3l8 4.5v9L12 21l-8-4.5v-9zM4 7.5l8 4.5 8-4.5M12 12v9',
  wellbeing: 'M12 20S3.5 15 3.5 9A4.5 4.5 0 0 1 12 7a4.5 4.5 0 0 1 8.5 2c0 6-8.5 11-8.5 11z',
  retail: 'M5 8h14l1 13H4zM8.5 11V7a3.5 3.5 0 0 1 7 0v4',
  healthcare: 'M9 3h6v6h6v6h-6v6H9v-6H3V9h6z',
  hospitality: 'M3 18h18M5 18a7 7 0 0 1 14 0M12 11V8M10 8h4M2 21h20',
  manufacturing: 'M3 21V10l6 4v-4l6 4V3h5v18zM7 17.5h2M13 17.5h2',
  logistics:
    'M2 6h12v11H2zM14 10h4l4 4v3h-8M6 17a2 2 0 1 0 4 0a2 2 0 1 0-4 0M16 17a2 2 0 1 0 4 0a2 2 0 1 0-4 0',
  education: 'M12 5L2 10l10 5 10-5zM6 12.5V17c3 3 9 3 12 0v-4.5M22 10v6',
};

const colours = { plain: '#1253fa', selected: '#fff' };
export type OptionIconLook = keyof typeof colours;

export const optionIcons = Object.keys(lines) as Tag[];

export const drawOptionIcon = (tag: Tag, look: OptionIconLook) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" width="36" height="36" fill="none" stroke="${colours[look]}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"><path d="${lines[tag]}"/></svg>`;
