import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { joinOrganization } from '@/data/accounts/organizations/joinOrganization';
import { navigate, navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { DrawerForm } from '@/shared/side_menu/DrawerForm';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { ErrorMessage } from '@/ui/form/ErrorMessage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes } from '@/ui/theme/theme';

/** Makes the user a member of the organization whose access code is typed in. */
export function JoinOrganization({ onClose }: { onClose?: () => void }) {
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const [message, setMessage] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  const leave = () => {
    if (onClose) {
      onClose();
      // What is open belongs to the organization before.
      navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
      closeSideMenu();
    } else if (navigationRef.isReady() && navigationRef.canGoBack()) {
      navigationRef.goBack();
    }
  };

  const handleChangeCode = (text: string) => {
    setCode(text);
    setMessage('');
  };

  const handleSubmit = async () => {
    setIsBusy(true);
    try {
      await joinOrganization(code);
      leave();
    } catch {
      setMessage(t('joinOrganizationScreen.error'));
      setIsBusy(false);
    }
  };

  const placeholder = t('joinOrganizationScreen.placeholder');
  return (
    <DrawerForm style={styles.form}>
      <Text style={styles.subtitle}>{t('joinOrganizationScreen.subtitle')}</Text>
      <FormTextInput
        secureTextEntry
        accessibilityLabel={placeholder}
        autoComplete="off"
        onChangeText={handleChangeCode}
        placeholder={placeholder}
        style={styles.wide}
        value={code}
      />
      <GenericButton
        isbold
        content={t('joinOrganizationScreen.submit')}
        disabled={code === '' || isBusy}
        fontSize={13}
        onPress={handleSubmit}
        style={styles.wide}
      />
      <ErrorMessage msg={message} />
    </DrawerForm>
  );
}

const styles = StyleSheet.create({
  form: { gap: calcHeight(16), paddingVertical: calcHeight(24) },
  subtitle: { fontSize: fontSizes.s16, lineHeight: 1.4 * fontSizes.s16 },
  wide: { width: '100%' },
});
