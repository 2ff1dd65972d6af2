import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HelperItem } from '@/core/activity/appActivityRecords';
import { isWeb } from '@/platform/os';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { ElementsPanelItem } from './ElementsPanelItem';
import type { HelpersSection } from './helpersSection';
import { withPlaceholders } from './withPlaceholders';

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

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: calcWidth(12),
    height: calcHeight(224),
    // Room for the shadows, which would be cut off as well.
    paddingTop: 4,
    paddingHorizontal: 8,
    marginHorizontal: -8,
    overflow: 'hidden',
  },
});
