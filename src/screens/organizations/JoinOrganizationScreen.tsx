import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { failureOf, failureText } from '@/core/errors/failureOf';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import {
  canMakeOwnOrganization,
  makeOwnOrganization,
} from '@/data/organizations/makeOwnOrganization';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FieldError } from '@/ui/form/FieldError';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Header } from '@/ui/headers/Header';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { JoinOrganization } from './JoinOrganization';

/** For who came by an invitation that didn't work, or belongs to no organization. */
export function JoinOrganizationScreen({ route }: { route: ScreenRoute<'JoinOrganization'> }) {
  const { t } = useTranslation();
  const hasOrganization = useSelector(activeOrganizationSelector).id !== undefined;
  // "Create" leads here, too, and takes nothing out of the field.
  const latest = route.params?.refused;
  const [refused, setRefused] = useState(latest);
  if (latest && latest !== refused) setRefused(latest);
  return (
    <View style={styles.screen}>
      <Header title={t('drawerNavigator.join')} />
      <KeyboardAwareView contentContainerStyle={styles.content}>
        {/* Another link brings another code. */}
        <JoinOrganization key={refused?.code} refused={refused} />
        {!hasOrganization && <OwnOrganization />}
      </KeyboardAwareView>
    </View>
  );
}

function OwnOrganization() {
  const { t } = useTranslation();
  const [isBusy, setIsBusy] = useState(false);
  const [error, setError] = useState<string>();
  const [refusals, setRefusals] = useState(0);
  const isOffered = useLoaded(refusals, canMakeOwnOrganization)?.value;
  const begin = async () => {
    setIsBusy(true);
    setError(undefined);
    try {
      if (await makeOwnOrganization()) leaveForHome();
      else setRefusals(refusals + 1);
    } catch (failure) {
      setError(t(failureText(failureOf(failure))));
    }
    setIsBusy(false);
  };
  if (isOffered === undefined) return null;
  if (!isOffered) return <Text style={styles.hint}>{t('joinOrganizationScreen.whoInvites')}</Text>;
  return (
    <View>
      <GenericButton
        isbold
        look="quiet"
        color={colors.primaryBlue}
        content={t('joinOrganizationScreen.ownInstead')}
        fontSize={13}
        isLoading={isBusy}
        onPress={begin}
        style={styles.wide}
      />
      {!!error && <FieldError error={error} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { alignSelf: 'center', width: '100%', maxWidth: 400, padding: 24 },
  wide: { width: '100%' },
  hint: { color: tones.secondaryText, fontSize: fontSizes.s16, lineHeight: 1.4 * fontSizes.s16 },
});
