import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { Circle, Path, Rect } from 'react-native-svg';
import { StyleSheet, View } from 'react-native';
import {
  organizationFormStatusSelector,
  organizationRenameStatusSelector,
  organizationLeaveRequestStatusSelector,
  organizationLeaveShowStatusSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import {
  updateUserOrganizationName,
  leaveUserOrganization,
} from '@/data/accounts/organizations/organizationSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { GradientIcon } from '@/ui/brand/GradientIcon';
import { calcWidth, calcHeight } from '@/ui/scaling/scaling';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { Text } from '@/ui/text/Text';

interface Props {
  organization: OrganizationRecord;
  onClose: () => void;
}

/** Renames an organization. The server judges the name. */
export function OrganizationForm({ organization, onClose }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(organizationFormStatusSelector);
  const { isLoading, error } = useSelector(organizationRenameStatusSelector);
  const { id, name } = organization;
  const [typed, setTyped] = useState(name);
  // Each opening begins with the name as it is.
  const [opened, setOpened] = useState({ id, isVisible });
  if (opened.id !== id || opened.isVisible !== isVisible) {
    setOpened({ id, isVisible });
    if (isVisible) setTyped(name);
  }

  const rename = () => {
    if (!isLoading) dispatch(updateUserOrganizationName({ id, name: typed }));
  };
  const title = t('organizationForm.title');
  return (
    <GenericModal
      isVisible={isVisible}
      label={title}
      cancelButton={{ content: t('common.cancel'), onPress: onClose, disabled: isLoading }}
      confirmButton={{ content: t('common.ok'), onPress: rename, disabled: isLoading }}
    >
      <DialogBody icon={<ProfileCursorIcon />} title={title} error={error}>
        <FormTextInput
          accessibilityLabel={title}
          autoCorrect={false}
          editable={!isLoading}
          onChangeText={setTyped}
          onEnterPress={rename}
          placeholder={title}
          value={typed}
        />
      </DialogBody>
    </GenericModal>
  );
}

const SIZE = calcWidth(64);

/** Half a face and a text cursor: something about a name. */
const ProfileCursorIcon = () => (
  <GradientIcon
    width={SIZE}
    height={SIZE}
    viewBox="0 0 64 64"
    gradient={[colors.primaryBlue, colors.backgroundPurple]}
    line={[16, 12, 34, 52]}
  >
    {paint => (
      <>
        <Circle cx={32} cy={32} r={30.5} fill={colors.lightGray7} />
        <Circle cx={32} cy={32} r={30.5} stroke={colors.primaryBlue} strokeWidth={2} />
        <Path
          d="M34 14c-10.5 0-17 6.6-17 14.6 0 1.6-.5 2.8-1.5 4.4l-1.7 2.7c-.6 1 0 1.9 1 2.1l2 .5v4.5c0 2.3 1.5 3.6 3.7 3.6H24V52h10Z"
          fill={paint}
        />
        <Circle cx={23.5} cy={29} r={2.3} fill={colors.text} />
        <Rect x={37} y={19} width={14} height={25} rx={3.5} fill={colors.white} />
        <Path
          d="M44 25v13.5M41 23.5c1.7 0 2.6.4 3 1.3.4-.9 1.3-1.3 3-1.3M41 40c1.7 0 2.6-.4 3-1.3.4.9 1.3 1.3 3 1.3"
          stroke={colors.primaryBlue}
          strokeWidth={2.2}
          strokeLinecap="round"
        />
      </>
    )}
  </GradientIcon>
);

interface OrganizationLeaveProps {
  organization: OrganizationRecord;
  onClose: () => void;
}

/** Asks before the user leaves an organization. */
export function OrganizationLeave({ organization, onClose }: OrganizationLeaveProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(organizationLeaveShowStatusSelector);
  const { isLoading, error } = useSelector(organizationLeaveRequestStatusSelector);
  const { name, user_organization_id: id } = organization;

  const leave = () => {
    if (!isLoading) dispatch(leaveUserOrganization({ id }));
  };
  const question = t('organizationMenu.leaveConfirm', { name });
  return (
    <GenericModal
      isVisible={isVisible}
      label={question}
      cancelButton={{ content: t('common.stay'), onPress: onClose, disabled: isLoading }}
      confirmButton={{
        content: t('common.leave'),
        disabled: isLoading,
        isDangerous: true,
        onPress: leave,
      }}
    >
      <DialogBody title={question} error={error} />
    </GenericModal>
  );
}

interface DialogBodyProps {
  icon?: ReactNode;
  title: string;
  children?: ReactNode;
  /** Of the last attempt. */
  error: string | null;
}

/** What the dialogs about an organization have in common. */
function DialogBody({ icon, title, children, error }: DialogBodyProps) {
  return (
    <View style={styles.body}>
      {icon}
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {children}
      {!!error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: {
    alignItems: 'center',
    gap: calcHeight(16),
    paddingVertical: calcHeight(28),
    paddingHorizontal: calcWidth(24),
  },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.4 * fontSizes.s18,
    textAlign: 'center',
  },
  error: { color: tones.danger, textAlign: 'center' },
});
