import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Globe from 'lucide-react-native/icons/globe';
import { useState, type ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { getFullName } from '@/data/accounts/getFullName';
import { MediaSourceModal } from '@/shared/media/source_modal/MediaSourceModal';
import { PhoneNumberInput } from '@/shared/phone_input/PhoneNumberInput';
import { DrawerForm } from '@/shared/side_menu/DrawerForm';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, colors } from '@/ui/theme/theme';
import { deleteMyUser } from '@/data/accounts/auth/authSlice';
import { languages } from '@/core/texts/languages';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Avatar } from './Avatar';
import { ProfileButtons } from './ProfileButtons';
import { useAvatar } from './useAvatar';
import { useProfileForm } from './useProfileForm';

/** The user's own account: picture, names, contact details, and what concerns the app as a whole. */
export function Profile({ isVisible }: { isVisible: boolean }) {
  const { t } = useTranslation();
  const form = useProfileForm(isVisible);
  const avatar = useAvatar({ isVisible, onUploaded: form.edit });
  const { texts, isEditing, withContact } = form;
  const name = getFullName({ first_name: texts.firstName, last_name: texts.lastName });
  const cancel = () => {
    form.cancel();
    avatar.drop();
  };

  return (
    <DrawerForm style={styles.profile}>
      <Avatar
        image={avatar.image}
        isUploading={avatar.isUploading}
        label={t('appSettingsStack.profileScreen.changePicture')}
        onPress={avatar.choose}
      />
      {avatar.dialogs.media.dropZoneUploadingForWeb}
      <MediaSourceModal
        ref={avatar.dialogs.source}
        photoOnly
        from="profile"
        mediaControls={avatar.dialogs.media}
      />
      {isEditing ? (
        <>
          <EditableTextInput
            isEditMode
            autoCapitalize="words"
            autoComplete="given-name"
            onChangeText={form.change('firstName')}
            label={t('appSettingsStack.profileScreen.firstName')}
            value={texts.firstName}
          />
          <EditableTextInput
            isEditMode
            autoCapitalize="words"
            autoComplete="family-name"
            onChangeText={form.change('lastName')}
            label={t('appSettingsStack.profileScreen.lastName')}
            value={texts.lastName}
          />
        </>
      ) : (
        <Text numberOfLines={3} style={[styles.name, isLong(name) && styles.longName]}>
          {name}
        </Text>
      )}
      {withContact && (
        <View style={isEditing ? styles.fields : styles.contact}>
          <EditableTextInput
            autoComplete="email"
            error={form.emailError && t(form.emailError)}
            isEditMode={isEditing}
            keyboardType="email-address"
            onBlur={() => form.setIsEmailLeft(true)}
            onFocus={() => form.setIsEmailLeft(false)}
            onChangeText={form.change('email')}
            label={t('appSettingsStack.contactScreen.emailPlaceholder')}
            value={texts.email}
            textPlaceholder={t('appSettingsStack.profileScreen.emptyEmail')}
          />
          <PhoneNumberInput
            error={form.phoneError && t(form.phoneError)}
            fontSize={fontSizes.s18}
            isEditMode={isEditing}
            label={t('appSettingsStack.profileScreen.telephoneNumber')}
            onPhoneNumberChange={form.change('phone')}
            phoneNumber={texts.phone}
            style={styles.wide}
            textPlaceholder={t('appSettingsStack.profileScreen.emptyPhone')}
          />
        </View>
      )}
      <ProfileButtons
        {...form}
        avatar={avatar.image}
        cancel={cancel}
        isUploading={avatar.isUploading}
      />
      <AccountActions />
      <GenericModal
        isVisible={avatar.isTooLarge}
        label={t('common.imageExceedSize')}
        confirmButton={{ content: t('common.ok'), onPress: avatar.closeNotice }}
      >
        <Text style={styles.notice}>{t('common.imageExceedSize')}</Text>
      </GenericModal>
    </DrawerForm>
  );
}

/** One of its words would not fit the line. */
const isLong = (name: string) => name.split(/[ -]/).some(word => word.length > 13);

/** At the foot of the profile: the language of the app, and the end of the account. */
function AccountActions() {
  const { t, i18n } = useTranslation();
  const dispatch = useDispatch();
  const [isAsking, setIsAsking] = useState(false);
  const language = languages.find(({ code }) => code === i18n.language)?.ownName;
  const stay = () => setIsAsking(false);

  return (
    <View style={styles.line}>
      <Touchable
        accessibilityLabel={[t('buttons.language'), language].filter(Boolean).join(': ')}
        hitSlop={10}
        onPress={() =>
          dispatch(showBottomPanel({ componentName: EBottomPanelComponentName.LanguageSelectMenu }))
        }
        style={styles.language}
      >
        <Globe color={colors.primaryBlue} size={calcWidth(14)} />
        {!!language && <Text style={styles.text}>{language}</Text>}
        <ChevronDown color={colors.primaryBlue} size={calcWidth(14)} />
      </Touchable>
      <Touchable hitSlop={10} onPress={() => setIsAsking(true)} style={styles.delete}>
        <Text numberOfLines={1} style={styles.text}>
          {t('drawerNavigator.deleteMyUser')}
        </Text>
      </Touchable>
      <BlueAndRedButtonsModal
        isVisible={isAsking}
        title={t('drawerNavigator.deleteUserModal.title')}
        description={t('drawerNavigator.deleteUserModal.description')}
        onClose={stay}
        leftButtonLabel={t('common.cancel')}
        rightButtonLabel={t('common.Delete')}
        onRightButtonClick={() => dispatch(deleteMyUser())}
      />
    </View>
  );
}

interface TextProps extends ComponentProps<typeof FormTextInput> {
  isEditMode: boolean;
  /** Stands in for a missing text when it is not edited. */
  textPlaceholder?: string;
}

/** A field while the profile is edited, else a line of text. */
const EditableTextInput = ({ isEditMode, textPlaceholder, ...field }: TextProps) =>
  isEditMode ? (
    <FormTextInput style={styles.wide} {...field} />
  ) : (
    <Text numberOfLines={1} style={styles.plainText}>
      {field.value || textPlaceholder}
    </Text>
  );

const styles = StyleSheet.create({
  profile: { gap: calcHeight(18), paddingTop: calcHeight(20), paddingBottom: calcHeight(16) },
  wide: { width: '100%' },
  name: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s28,
    lineHeight: 1.2 * fontSizes.s28,
    textAlign: 'center',
  },
  longName: { fontSize: fontSizes.s22, lineHeight: 1.2 * fontSizes.s22 },
  fields: { gap: calcHeight(18) },
  contact: { gap: calcHeight(8) },
  notice: {
    padding: calcWidth(24),
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 'auto',
    paddingTop: 8,
  },
  language: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  delete: { flexShrink: 1 },
  text: { color: colors.primaryBlue, fontSize: fontSizes.s13 },
  plainText: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
});
