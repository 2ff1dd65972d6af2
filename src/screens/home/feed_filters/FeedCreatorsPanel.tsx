import { LegendList } from '@legendapp/list/react-native';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { getFullName } from '@/data/accounts/getFullName';
import { creatorsSelector } from '@/data/accounts/organizations/organizationSelectors';
import { creatorIdsSelector } from '@/data/content/feed/feedSelectors';
import { setCreatorIds, setCreatorsLabel } from '@/data/content/feed/feedSlice';
import { Choice, CHOICE_HEIGHT, choiceStyles } from '../panels/Choice';
import { ECreatorFilterType, getCreatorFilterType, getOtherCreators } from './creatorFilters';
import { useFilterChoice } from './useFilterChoice';

const { all, me, user } = ECreatorFilterType;

interface Option {
  key: string;
  type: ECreatorFilterType;
  label: string;
  ids: number[] | null;
}

export function FeedCreatorsPanel() {
  const { t } = useTranslation();
  const choose = useFilterChoice();
  const userId = useSelector(userIdSelector);
  const creators = useSelector(creatorsSelector);
  const creatorIds = useSelector(creatorIdsSelector);
  const activeType = getCreatorFilterType(creatorIds, userId);

  const options = useMemo<Option[]>(
    () => [
      { key: all, type: all, label: t('filterPannel.all'), ids: null },
      ...(userId ? [{ key: me, type: me, label: t('filterPannel.me'), ids: [userId] }] : []),
      ...getOtherCreators(creators, userId).map(creator => ({
        key: String(creator.id),
        type: user,
        label: getFullName(creator) || (creator.email ?? ''),
        ids: [creator.id],
      })),
    ],
    [t, userId, creators],
  );

  const renderOption = ({ item: { type, label, ids } }: { item: Option }) => {
    const isActive = type === activeType && (type !== user || ids?.[0] === creatorIds?.[0]);
    const change = {
      event: 'set_creator_filter',
      from: activeType,
      to: type,
      actions: [setCreatorIds(ids), setCreatorsLabel(label)],
    };
    return (
      <Choice isActive={isActive} onPress={() => choose(isActive ? null : change)} text={label} />
    );
  };

  return (
    <View accessibilityRole="radiogroup" style={styles.panel}>
      <LegendList
        contentContainerStyle={choiceStyles.list}
        data={options}
        estimatedItemSize={CHOICE_HEIGHT}
        extraData={creatorIds}
        keyExtractor={keyOf}
        renderItem={renderOption}
      />
    </View>
  );
}

const styles = StyleSheet.create({ panel: { flex: 1 } });

const keyOf = ({ key }: Option) => key;
