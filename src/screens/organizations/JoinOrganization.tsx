import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { failureOf, failureText } from '@/core/errors/failureOf';
import type { RefusedCode } from '@/core/routes/routeParams';
import { agreeToLeave } from '@/core/unsaved_work/unsavedWork';
import { joinOrganization } from '@/data/accounts/organizations/joinOrganization';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes } from '@/ui/theme/theme';

interface Props {
  /** What was tried already. */
  refused?: RefusedCode;
  onClose?: () => void;
}

/** Makes the user a member of the organization whose access code is typed in. */
export function JoinOrganization({ refused, onClose }: Props) {
  const { t } = useTranslation();
  const [code, setCode] = useState(refused?.code ?? '');
  const [failure, setFailure] = useState(refused?.failure);
  const [isBusy, setIsBusy] = useState(false);

  const handleChangeCode = (text: string) => {
    setCode(text);
    setFailure(undefined);
  };

  const join = async () => {
    setIsBusy(true);
    setFailure(undefined);
    try {
      await joinOrganization(code);
      onClose?.();
      closeSideMenu();
    } catch (error) {
      setFailure(failureOf(error));
      setIsBusy(false);
    }
  };
  const handleSubmit = () => agreeToLeave(() => void join());

  const placeholder = t('joinOrganizationScreen.placeholder');
  return (
    <View style={styles.form}>
      <Text style={styles.subtitle}>{t('joinOrganizationScreen.subtitle')}</Text>
      <FormTextInput
        accessibilityLabel={placeholder}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        error={
          failure && t(failure === 'gone' ? 'joinOrganizationScreen.error' : failureText(failure))
        }
        onChangeText={handleChangeCode}
        onEnterPress={code && !isBusy ? handleSubmit : undefined}
        placeholder={placeholder}
        style={styles.wide}
        value={code}
      />
      <GenericButton
        isbold
        content={t('joinOrganizationScreen.submit')}
        disabled={code === ''}
        isLoading={isBusy}
        fontSize={13}
        onPress={handleSubmit}
        style={styles.wide}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: calcHeight(16), paddingVertical: calcHeight(24) },
  subtitle: { fontSize: fontSizes.s16, lineHeight: 1.4 * fontSizes.s16 },
  wide: { width: '100%' },
});
