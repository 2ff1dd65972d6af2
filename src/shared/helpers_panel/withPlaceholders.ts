import type { HelperItem } from '@/core/activity/appActivityRecords';
import { AWS_URL } from '@/core/environment/environment';

const PLACEHOLDERS = 7;

export interface Tile {
  image: string;
  /** Nothing for a placeholder. */
  item?: HelperItem;
}

const drawPlaceholder = (): Tile => {
  const number = 1 + Math.floor(Math.random() * PLACEHOLDERS);
  const file = `helpers-placeholder-${number}.png`;
  return { image: `${AWS_URL}/staticfiles/vesks-ui/vesk-cover-images/${file}` };
};

/** Fills a strip up to the number of tiles that it shows. */
export const withPlaceholders = (items: HelperItem[] = [], shown: number): Tile[] => [
  ...items.map(item => ({ image: item.image, item })),
  ...Array.from({ length: Math.max(shown - items.length, 0) }, drawPlaceholder),
];
