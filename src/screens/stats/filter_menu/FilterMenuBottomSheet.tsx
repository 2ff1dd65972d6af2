import Check from 'lucide-react-native/icons/check';
import Lock from 'lucide-react-native/icons/lock';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { TextIn } from '@/core/texts/textKey';
import { isFilterBottomSheetOpenSelector } from '@/data/stats/lists/analyticsSelectors';
import { setFilterBottomSheetOpen } from '@/data/stats/lists/analyticsSlice';
import { ESharedWithFilter } from '@/data/stats/statsRecords';
import { PillButton } from '@/ui/buttons/PillButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones, radii } from '@/ui/theme/theme';
import { AnimatedBottomSheet } from '../AnimatedBottomSheet';
import { useFilterMenu } from './useFilterMenu';

const { COMMUNICATION_HUB, ORGANICALLY } = ESharedWithFilter;

/** Whose numbers the statistics show, and how. The last line tells what always holds. */
export function FilterMenuBottomSheet() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isOpen = useSelector(isFilterBottomSheetOpenSelector);
  const menu = useFilterMenu(isOpen);
  const { mode, channels, isDistributed, toggle } = menu;
  const isShared = channels.length > 0;

  const renderChannel = (channel: ESharedWithFilter, name: TextIn<'analytics.filter'>) => (
    <FilterMenuListItem
      isIndented
      isSelected={channels.includes(channel)}
      onPress={() => toggle(channel)}
      text={t(`analytics.filter.${name}`)}
      type="checkbox"
    />
  );

  return (
    <AnimatedBottomSheet
      withScroll
      backdropOpacity={0.5}
      footer={
        <PillButton content={t('analytics.attributes.filterPanel.apply')} onPress={menu.apply} />
      }
      isVisible={isOpen}
      label={t('analytics.header.filter')}
      maxShare={0.9}
      onClose={() => dispatch(setFilterBottomSheetOpen(false))}
    >
      <Section dataSet={{ 'intercom-target': 'shared-with-filter-title' }} name="usersBy">
        <FilterMenuListItem
          isSelected={!isShared}
          onPress={menu.chooseAll}
          text={t('analytics.filter.allUsers')}
          type="radio"
        />
        <FilterMenuListItem
          isLocked={!isDistributed}
          isSelected={isShared}
          onPress={menu.chooseShared}
          text={t('analytics.filter.sharedWith')}
          type="radio"
        />
        {isShared && renderChannel(COMMUNICATION_HUB, 'communicationHub')}
        {isShared && renderChannel(ORGANICALLY, 'organically')}
      </Section>
      <Section name="viewDataBy">
        <FilterMenuListItem
          isSelected={mode === 'percentage'}
          onPress={() => menu.chooseMode('percentage')}
          text={t('analytics.filter.percents')}
          type="radio"
        />
        <FilterMenuListItem
          isSelected={mode === 'absolute'}
          onPress={() => menu.chooseMode('absolute')}
          text={t('analytics.filter.numbers')}
          type="radio"
        />
      </Section>
      <Text style={styles.always}>{t('analytics.filter.always')}</Text>
    </AnimatedBottomSheet>
  );
}

interface SectionProps {
  name: TextIn<'analytics.filter.filterBy'>;
  dataSet?: Record<string, string>;
  children: ReactNode;
}

function Section({ name, dataSet, children }: SectionProps) {
  const { t } = useTranslation();
  const heading = t(`analytics.filter.filterBy.${name}`);
  return (
    <View accessibilityLabel={heading} role="radiogroup" style={styles.section}>
      <Text dataSet={dataSet} style={styles.heading}>
        {heading}
      </Text>
      {children}
    </View>
  );
}

interface Props {
  text: string;
  /** One of several, or each for itself. */
  type: 'radio' | 'checkbox';
  isSelected: boolean;
  /** Still takes presses: they explain. */
  isLocked?: boolean;
  isIndented?: boolean;
  onPress: () => void;
}

function FilterMenuListItem({
  text,
  type,
  isSelected,
  isLocked = false,
  isIndented = false,
  onPress,
}: Props) {
  const color = isLocked ? colors.darkGray3 : colors.primaryBlue;
  return (
    <Touchable
      accessibilityRole={type}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.item, isIndented && styles.indented]}
    >
      <Text style={[styles.text, isLocked && styles.gray]}>{text}</Text>
      {isLocked && <Lock color={color} size={calcWidth(14)} />}
      <View style={styles.mark}>
        {isSelected && <Check color={color} size={20} strokeWidth={2.5} />}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: {
    paddingVertical: calcHeight(12),
    marginHorizontal: calcWidth(25),
    borderBottomWidth: 1,
    borderBottomColor: colors.overviewDivider,
  },
  always: {
    paddingVertical: calcHeight(16),
    marginHorizontal: calcWidth(25),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
  },
  heading: { marginBottom: 4, color: tones.secondaryText, fontSize: fontSizes.s13 },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(8),
    minHeight: calcHeight(44),
    borderRadius: radii.small,
  },
  indented: { marginStart: calcWidth(15) },
  text: { fontSize: fontSizes.s16 },
  gray: { color: colors.lightGray22 },
  mark: { flex: 1, alignItems: 'flex-end', paddingEnd: 4 },
});
