import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { leaveWork } from '@/core/unsaved_work/unsavedWork';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import {
  hideLeaveUserOrganization,
  hideUpdateUserOrganizationNameForm,
  switchOrganization,
} from '@/data/accounts/organizations/organizationSlice';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { DrawerForm } from '@/shared/side_menu/DrawerForm';
import { DrawerModal } from '@/shared/side_menu/DrawerModal';
import type { DrawerModalBodyProps } from '@/shared/side_menu/drawerModalBodies';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { Button, EIcon } from '@/ui/buttons/Button';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones, colors } from '@/ui/theme/theme';
import { JoinOrganization } from '../JoinOrganization';
import { OrganizationForm } from '../organization_dialogs/OrganizationForm';
import { OrganizationLeave } from '@/screens/organizations/organization_dialogs/OrganizationForm';
import { OrganizationListItem } from './OrganizationListItem';
import { SettingsMenu, type OpenMenu } from './SettingsMenu';

/** The user's organizations: to switch, rename, leave and join. */
export function OrganizationList({ isVisible, onClosePanel }: DrawerModalBodyProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const organizations = useOrganizations();
  const activeId = useSelector(activeOrganizationSelector).id;
  const [chosen, setChosen] = useState<OrganizationRecord>();
  const [menu, setMenu] = useState<OpenMenu>();
  const [isJoining, setIsJoining] = useState(false);
  const panel = useRef<View>(null);
  // The next opening begins with the list.
  if (!isVisible && (isJoining || menu)) {
    setIsJoining(false);
    setMenu(undefined);
  }

  const change = (organization: OrganizationRecord) => {
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
    const props = { from_organization_id: activeId, to_organization_id: organization.id };
    dispatch(trackEvent({ event: 'change_organization', props }));
    dispatch(switchOrganization({ organization }));
    onClosePanel();
    closeSideMenu();
  };
  const choose = (organization: OrganizationRecord) => {
    if (organization.id !== activeId) leaveWork(() => change(organization));
  };

  return (
    <View ref={panel} style={styles.panel}>
      <ScrollView contentContainerStyle={styles.list}>
        {!organizations.length && <Text style={styles.nothing}>{t('organizationMenu.none')}</Text>}
        {organizations.map(organization => (
          <OrganizationListItem
            key={organization.id}
            isActive={organization.id === activeId}
            isMenuOpen={organization.id === menu?.organization.id}
            organization={organization}
            onPress={() => choose(organization)}
            onPressSettings={button => {
              setChosen(organization);
              setMenu({ organization, button });
            }}
          />
        ))}
      </ScrollView>
      <Button
        border={colors.primaryBlue}
        dataSet={{ 'intercom-target': 'join-new-organization' }}
        icon={EIcon.ADD}
        onPress={() => setIsJoining(true)}
        text={t('drawerNavigator.join')}
      />
      {menu && <SettingsMenu {...menu} panel={panel} onClose={() => setMenu(undefined)} />}
      {chosen && (
        <>
          <OrganizationForm
            organization={chosen}
            onClose={() => dispatch(hideUpdateUserOrganizationNameForm())}
          />
          <OrganizationLeave
            organization={chosen}
            onClose={() => dispatch(hideLeaveUserOrganization())}
          />
        </>
      )}
      <DrawerModal
        fromModal
        isVisible={isJoining}
        onClose={() => setIsJoining(false)}
        renderContent={() =>
          isJoining && (
            <DrawerForm>
              <JoinOrganization onClose={onClosePanel} />
            </DrawerForm>
          )
        }
        title={t('drawerNavigator.join')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, paddingBottom: calcHeight(24) },
  nothing: {
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.45 * fontSizes.s15,
  },
  list: {
    flexGrow: 1,
    gap: 4,
    paddingVertical: calcHeight(20),
    paddingStart: calcWidth(16),
    paddingEnd: calcWidth(20),
  },
});
