import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSelector, useDispatch } from 'react-redux';
import { useEffect } from 'react';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { getFullName } from '@/data/accounts/getFullName';
import { DrawerForm } from '@/shared/side_menu/DrawerForm';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Notice } from '@/ui/page/Notice';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import {
  isOrganizationLoadingSelector,
  isOrgCodeLoadingSelector,
  joinDeeplinkSelector,
  organizationCodeErrorSelector,
  organizationCodeSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import { fetchOrgCode } from '@/data/accounts/organizations/organizationSlice';
import { EFeatureFlag, useFeatureFlag } from '@/core/flags/featureFlags';
import { InvitationSection } from './InvitationSection';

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

/** The access code and link of the active organization, loaded if they are missing. */
function useInvitation(isVisible: boolean) {
  const dispatch = useDispatch();
  const { id, is_creator } = useSelector(activeOrganizationSelector);
  const codes = useSelector(organizationCodeSelector);
  const link = useSelector(joinDeeplinkSelector);
  const error = useSelector(organizationCodeErrorSelector);
  const isLoading = useSelector(isOrgCodeLoadingSelector);
  // Once it has come, the codes are asked for.
  const isOrganizationLoading = useSelector(isOrganizationLoadingSelector);
  const isLinkAllowed = useFeatureFlag(EFeatureFlag.joinDeeplink);
  const isMissing = codes === null && !error && !isLoading && !isOrganizationLoading;

  const load = () => {
    if (id !== undefined) dispatch(fetchOrgCode(id));
  };
  useEffect(() => {
    if (isVisible && is_creator && isMissing && id !== undefined) dispatch(fetchOrgCode(id));
  }, [dispatch, isVisible, is_creator, isMissing, id]);

  return {
    isLoading: isLoading || isOrganizationLoading || isMissing,
    hasFailed: error !== null,
    reload: load,
    code: codes?.[0]?.code,
    link: isLinkAllowed ? link : null,
  };
}

const styles = StyleSheet.create({
  panel: { gap: calcHeight(32), paddingVertical: calcHeight(16) },
  text: { color: colors.gray19, lineHeight: 1.45 * fontSizes.s14 },
});
