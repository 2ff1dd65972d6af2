import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { HelperItem, HelpersConfig } from '@/core/activity/appActivityRecords';
import { BottomSheet } from '@/ui/bottom_sheet/BottomSheet';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Slider, type HelpersSection } from './Slider';
import { useElementsPanelTitle } from './useElementsPanelTitle';

export interface ElementsPanelProps {
  data?: HelpersConfig | null;
  onItemPress: (item: HelperItem, section: HelpersSection) => void;
  renderCustomHeader?: (state: { isOpen: boolean }) => React.ReactNode;
}

/** The sheet with a strip of tiles for each section. */
export const ElementsPanel = memo(function ElementsPanel({
  data,
  onItemPress,
  renderCustomHeader,
}: ElementsPanelProps) {
  const { t } = useTranslation();
  if (!data) return null;
  return (
    <BottomSheet
      height={calcHeight(600)}
      title={isOpen => <Title config={data} isOpen={isOpen} />}
      renderCustomHeader={renderCustomHeader && (isOpen => renderCustomHeader({ isOpen }))}
    >
      <ScrollView nestedScrollEnabled contentContainerStyle={styles.list}>
        {(data.sections ?? []).map(section => (
          <View key={section.id} style={styles.section}>
            <Text accessibilityRole="header" aria-level={2} style={styles.sectionTitle}>
              {t(section.title)}
            </Text>
            <Slider content={section} onItemPress={onItemPress} />
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  );
});

function Title({ config, isOpen }: { config: HelpersConfig; isOpen: boolean }) {
  const { t } = useTranslation();
  const { title: label } = useElementsPanelTitle({ config });
  return (
    <View style={styles.title}>
      <Text numberOfLines={1} style={styles.name}>
        {t(config.title)}
      </Text>
      <Text numberOfLines={1} style={styles.label}>
        {isOpen ? ' ' : label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignItems: 'center', paddingBottom: calcHeight(24) },
  section: { width: 640, maxWidth: '100%', paddingHorizontal: calcWidth(20) },
  sectionTitle: {
    marginBottom: calcHeight(10),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
  },
  title: { alignItems: 'center' },
  name: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18, textAlign: 'center' },
  label: { color: tones.secondaryText, fontSize: fontSizes.s13, textAlign: 'center' },
});
