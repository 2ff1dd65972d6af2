import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import {
  activeOrganizationSelector,
  isContentCreatorSelector,
} from '@/data/accounts/auth/authSelectors';
import {
  creatorIdsSelector,
  searchStrSelector,
  typesSelector,
} from '@/data/content/feed/feedSelectors';
import {
  loadNextPage,
  setCreatorIds,
  setCreatorsLabel,
  setTypes,
} from '@/data/content/feed/feedSlice';
import { EmptyList } from '@/shared/cards/grid/EmptyList';
import { feedObjectTypeOptions, getFeedObjectTypeKey } from '../feed_filters/feedObjectTypeOptions';
import { CreateFirstVesk } from './CreateFirstVesk';

/** Nothing was found, or there is nothing yet. */
export function EmptyFeed() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isSearch = useSelector(searchStrSelector) !== '';
  const isCreator = useSelector(isContentCreatorSelector);
  const hasOrganization = useSelector(activeOrganizationSelector).id !== undefined;
  const creatorIds = useSelector(creatorIdsSelector);
  const types = useSelector(typesSelector);
  const isFiltered =
    creatorIds !== null || getFeedObjectTypeKey(types) !== feedObjectTypeOptions[0].key;

  const clearFilters = () => {
    dispatch(setTypes([...feedObjectTypeOptions[0].types]));
    dispatch(setCreatorIds(null));
    dispatch(setCreatorsLabel(null));
    dispatch(loadNextPage({ reset: true }));
  };

  if (isFiltered) {
    return (
      <EmptyList
        message={t(isSearch ? 'filterPannel.nothingFound' : 'filterPannel.nothing')}
        createMessage={t('filterPannel.clear')}
        onCreate={clearFilters}
      />
    );
  }
  if (isSearch) return <EmptyList isSearch />;
  if (isCreator) return <CreateFirstVesk />;
  if (hasOrganization) return <EmptyList message={t('homeScreen.emptyFeed')} />;
  return (
    <EmptyList
      message={t('homeScreen.noOrganization')}
      createMessage={t('drawerNavigator.join')}
      onCreate={() => navigate(Routes.MainStack.JoinOrganization)}
    />
  );
}
