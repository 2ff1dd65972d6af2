import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HelperItem, HelpersConfig } from '@/core/activity/appActivityRecords';
import { AWS_URL } from '@/core/environment/environment';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { ElementsPanelItem } from './ElementsPanelItem';

export type HelpersSection = HelpersConfig['sections'][number];

interface Props {
  content: HelpersSection;
  onItemPress: (item: HelperItem, section: HelpersSection) => void;
}

/** One line of tiles: as many as fit. */
export function Slider({ content, onItemPress }: Props) {
  const tiles = useMemo(() => withPlaceholders(content.items, isWeb ? 5 : 3), [content]);
  return (
    <View style={styles.strip}>
      {tiles.map(({ image, item }, index) => (
        <ElementsPanelItem
          key={index}
          image={image}
          label={item?.label}
          onPress={item && (() => onItemPress(item, content))}
        />
      ))}
    </View>
  );
}

const PLACEHOLDERS = 7;

interface Tile {
  image: string;
  /** Nothing for a placeholder. */
  item?: HelperItem;
}

const drawPlaceholder = (): Tile => {
  const number = 1 + Math.floor(Math.random() * PLACEHOLDERS);
  const file = `helpers-placeholder-${number}.png`;
  return { image: `${AWS_URL}/staticfiles/vesks-ui/vesk-cover-images/${file}` };
};

/** As many tiles as a strip shows: keys and screen readers would find the others out of sight. */
const withPlaceholders = (items: HelperItem[] = [], shown: number): Tile[] => [
  ...items.slice(0, shown).map(item => ({ image: item.image, item })),
  ...Array.from({ length: Math.max(shown - items.length, 0) }, drawPlaceholder),
];

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    // What doesn't fit whole goes to a second line, which is cut off.
    flexWrap: 'wrap',
    columnGap: calcWidth(12),
    rowGap: calcHeight(40),
    height: calcHeight(224),
    // Room for the shadows, which would be cut off as well.
    paddingTop: 4,
    paddingHorizontal: 8,
    marginHorizontal: -8,
    overflow: 'hidden',
  },
});
