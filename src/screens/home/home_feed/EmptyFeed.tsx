import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import {
  activeOrganizationSelector,
  isContentCreatorSelector,
} from '@/data/accounts/auth/authSelectors';
import { searchStrSelector } from '@/data/content/feed/feedSelectors';
import { EmptyList } from '@/shared/cards/grid/EmptyList';
import { CreateFirstVesk } from './CreateFirstVesk';

/** Nothing was found, or there is nothing yet. */
export function EmptyFeed() {
  const { t } = useTranslation();
  const isSearch = useSelector(searchStrSelector) !== '';
  const isCreator = useSelector(isContentCreatorSelector);
  const hasOrganization = useSelector(activeOrganizationSelector).id !== undefined;
  if (isSearch) return <EmptyList isSearch />;
  if (isCreator) return <CreateFirstVesk />;
  return (
    <EmptyList
      message={t(hasOrganization ? 'homeScreen.emptyFeed' : 'homeScreen.noOrganization')}
    />
  );
}
