import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { leaveWork } from '@/core/unsaved_work/unsavedWork';
import { logout } from '@/data/accounts/auth/authSlice';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { defaultAvatar } from './defaultAvatar';
import type { useProfileForm } from './useProfileForm';

interface Props extends Pick<
  ReturnType<typeof useProfileForm>,
  'isEditing' | 'isSaving' | 'isValid' | 'withContact' | 'edit' | 'cancel' | 'save'
> {
  avatar?: string | null;
  isUploading: boolean;
}

/** Editing and signing out; while editing, saving and giving up. */
export function ProfileButtons({ avatar, isUploading, ...form }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();

  const askToLogOut = () =>
    dispatch(
      showBottomPanel({
        componentName: EBottomPanelComponentName.LogoutMenu,
        componentProps: {
          imageSource: avatar ? { uri: avatar } : defaultAvatar,
          onLogout: () => leaveWork(() => dispatch(logout()), { isSignOut: true }),
        },
      }),
    );

  const logOut = (
    <GenericButton
      look="plain"
      content={t('drawerNavigator.logout')}
      fontSize={15}
      onPress={askToLogOut}
      style={styles.wide}
    />
  );
  return (
    <View style={styles.buttons}>
      {form.isEditing ? (
        <>
          <GenericButton
            isbold
            content={t('common.save')}
            disabled={!form.isValid}
            fontSize={13}
            isLoading={isUploading || form.isSaving}
            onPress={form.save}
            style={styles.wide}
          />
          {form.withContact ? (
            <GenericButton
              look="plain"
              content={t('common.cancel')}
              fontSize={13}
              onPress={form.cancel}
              style={styles.wide}
            />
          ) : (
            // Who lacks a name never sees the profile without its fields.
            logOut
          )}
        </>
      ) : (
        <>
          <GenericButton
            look="quiet"
            color={colors.primaryBlue}
            content={t('appSettingsStack.profileScreen.editDetails')}
            fontSize={15}
            onPress={form.edit}
            style={styles.wide}
          />
          {logOut}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: calcHeight(8), marginTop: calcHeight(6) },
  wide: { width: '100%' },
});
