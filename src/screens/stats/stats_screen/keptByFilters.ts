/** What stays when all numbers of the open vesk are asked for anew. */
export const keptByFilters = [
  'veskId',
  'currentList',
  'hasDistributions',
  'isFilterTooltipShown',
] as const;
