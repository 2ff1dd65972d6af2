import { ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { switchOrganization } from '@/data/accounts/organizations/organizationSlice';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { togglePanel } from '@/core/home_state/homeScreenSlice';
import { Choice, choiceStyles } from './Choice';

/** The user's organizations; the one chosen becomes the active one. */
export function OrganizationsPanel() {
  const dispatch = useDispatch();
  const organizations = useOrganizations();
  const activeId = useSelector(activeOrganizationSelector).id;

  const choose = (organization: OrganizationRecord) => {
    dispatch(togglePanel(null));
    if (organization.id === activeId) return;
    const props = { from_organization_id: activeId, to_organization_id: organization.id };
    dispatch(trackEvent({ event: 'change_organization', props }));
    dispatch(switchOrganization({ organization }));
  };

  return (
    <ScrollView accessibilityRole="radiogroup" contentContainerStyle={choiceStyles.list}>
      {organizations.map(organization => (
        <Choice
          key={organization.id}
          isActive={organization.id === activeId}
          onPress={() => choose(organization)}
          text={organization.name}
        />
      ))}
    </ScrollView>
  );
}
