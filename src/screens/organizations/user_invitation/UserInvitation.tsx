import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { getFullName } from '@/data/accounts/getFullName';
import { DrawerForm } from '@/shared/side_menu/DrawerForm';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Notice } from '@/ui/page/Notice';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { InvitationSection } from './InvitationSection';
import { useInvitation } from './useInvitation';

/** How a creator brings others into the active organization. */
export function UserInvitation({ isVisible }: { isVisible: boolean }) {
  const { t } = useTranslation();
  const workspace = useSelector(activeOrganizationSelector).name;
  const user = useSelector(userSelector);
  const { isLoading, hasFailed, reload, code, link } = useInvitation(isVisible);
  const username = getFullName(user ?? undefined);

  return (
    <DrawerForm style={styles.panel}>
      <Text style={styles.text}>{t('userInvitation.description', { workspace })}</Text>
      {isLoading ? (
        <ActivityIndicator color={colors.primaryBlue} size="large" />
      ) : hasFailed ? (
        <Notice isFailure text={t('common.somethingWentWrong')}>
          <LinkButton label={t('analytics.error.refresh')} onPress={reload} />
        </Notice>
      ) : (
        <>
          {!!link && (
            <InvitationSection
              title={t('userInvitation.linkLabel')}
              description={t('userInvitation.invitationLinkDescription')}
              value={link}
              copiedText={t('userInvitation.inviteLinkCopied')}
              message={t('userInvitation.linkShareMessage', { username, workspace, link })}
              buttonText={t('userInvitation.copyLink')}
            />
          )}
          {code ? (
            <InvitationSection
              isInverted
              title={t('userInvitation.label')}
              description={t('userInvitation.invitationCodeDescription')}
              value={code}
              copiedText={t('drawerNavigator.inviteCodeCopied')}
              message={t('common.accessCodeShareMessage', { username, workspace, code })}
              buttonText={t('userInvitation.copyCode')}
            />
          ) : (
            <Text style={styles.text}>{t('userInvitation.noCode')}</Text>
          )}
        </>
      )}
    </DrawerForm>
  );
}

const styles = StyleSheet.create({
  panel: { gap: calcHeight(32), paddingVertical: calcHeight(16) },
  text: { color: colors.gray19, fontSize: fontSizes.s14, lineHeight: 1.45 * fontSizes.s14 },
});
