/*
 * Shows the one entry that the bottom panel offers for an organization. Whether the user owns it
 * decides text, colour and action together, so the three cannot get out of step. A press closes
 * the panel and passes the dispatch along as a callback.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import {
  showLeaveUserOrganization,
  showUpdateUserOrganizationNameForm,
} from '@/accounts/organizations/organizationSlice';
import type { MenuProps } from '@/ui/bottom_panel/bottomPanelMenus';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

/** Owners may rename their organization, all others may leave it. */
export function OrganizationMenu({ organization, onClosePanel }: MenuProps<'OrganizationMenu'>) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  // The action is kept as a creator and not called here; it is built only when the callback runs,
  // and neither choice takes an argument.
  const { text, color, action } = organization.is_owner
    ? {
        text: t('organizationMenu.rename'),
        color: colors.gray18,
        action: showUpdateUserOrganizationNameForm,
      }
    : { text: t('organizationMenu.leave'), color: colors.red1, action: showLeaveUserOrganization };

  return (
    <Touchable onPress={() => onClosePanel(() => dispatch(action()))} style={styles.entry}>
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  entry: { alignSelf: 'stretch', paddingVertical: calcHeight(28) },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16, textAlign: 'center' },
});
