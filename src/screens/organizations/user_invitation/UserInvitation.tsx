import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSelector, useDispatch } from 'react-redux';
import { useEffect } from 'react';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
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
  const dispatch = useDispatch();
  const { id, name: workspace, is_creator } = useSelector(activeOrganizationSelector);
  const user = useSelector(userSelector);
  const codes = useSelector(organizationCodeSelector);
  const code = codes?.[0]?.code;
  const isLinkAllowed = useFeatureFlag(EFeatureFlag.joinDeeplink);
  const joinLink = useSelector(joinDeeplinkSelector);
  const link = isLinkAllowed && joinLink;
  const error = useSelector(organizationCodeErrorSelector);
  const isCodeLoading = useSelector(isOrgCodeLoadingSelector);
  // Once the organization has come, its codes are asked for.
  const isLoading = useSelector(isOrganizationLoadingSelector) || isCodeLoading;
  const isMissing = codes === null && !error && !isLoading;

  const load = () => {
    if (id !== undefined) dispatch(fetchOrgCode(id));
  };
  const loadMissing = useEffectEvent(load);
  useEffect(() => {
    if (isVisible && is_creator && isMissing && id !== undefined) loadMissing();
  }, [isVisible, is_creator, isMissing, id]);
  const username = getFullName(user ?? undefined);

  return (
    <DrawerForm style={styles.panel}>
      <Text style={styles.text}>{t('userInvitation.description', { workspace })}</Text>
      {isLoading || isMissing ? (
        <ActivityIndicator color={colors.primaryBlue} size="large" />
      ) : error !== null ? (
        <Notice isFailure text={t('common.somethingWentWrong')}>
          <LinkButton label={t('analytics.error.refresh')} onPress={load} />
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
  text: { color: colors.gray19, lineHeight: 1.45 * fontSizes.s14 },
});
