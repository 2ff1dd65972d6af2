import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import {
  activeOrganizationSelector,
  isProfileLoadingSelector,
  profileErrorsSelector,
  profileImageUrlToUploadSelector,
  userSelector,
} from '@/data/accounts/auth/authSelectors';
import {
  clearUserProfileErrorsByType,
  updateUserProfileAction,
} from '@/data/accounts/auth/authSlice';
import { emailRefusals, findRefusal, phoneRefusals } from '@/data/accounts/profile/profileRefusals';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { dialCodeSelector } from '@/core/activity/appActivitySelectors';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import {
  getStoredTexts,
  hasFullName,
  isEmailAccepted,
  isPhoneGiven,
  isProfileChanged,
  isProfileValid,
  type ProfileTexts,
} from './profileRules';

const refusalsOf: Partial<Record<keyof ProfileTexts, object>> = {
  email: emailRefusals,
  phone: phoneRefusals,
};

type Mode = 'view' | 'edit' | 'saving';

/** The profile's texts: as stored, or as the user has typed them. */
export function useProfileForm(isVisible: boolean) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const membershipId = useSelector(activeOrganizationSelector).user_organization_id;
  const profile_image = useSelector(profileImageUrlToUploadSelector);
  const dialCode = useSelector(dialCodeSelector);
  const isLoading = useSelector(isProfileLoadingSelector);
  const codes = useSelector(profileErrorsSelector);
  const [mode, setMode] = useState<Mode>('view');
  const [typed, setTyped] = useState<Partial<ProfileTexts>>();
  const [isEmailLeft, setIsEmailLeft] = useState(false);

  const withContact = hasFullName(user);
  const stored = getStoredTexts(user);
  const texts = { ...stored, ...typed };
  const isUnsaved =
    isVisible && mode !== 'saving' && (isProfileChanged(texts, stored) || profile_image !== null);
  useAskBeforeLeaving(isUnsaved);
  useEffect(
    () =>
      isUnsaved ? holdUnsavedWork({ getParts: () => ['profile'], isOfSession: true }) : undefined,
    [isUnsaved],
  );

  const reset = () => {
    setMode('view');
    setTyped(undefined);
  };
  if (!isVisible && (typed || mode !== 'view')) reset();
  // Only a save that worked ends the editing.
  if (mode === 'saving' && !isLoading) setMode('edit');

  const edit = () => {
    dispatch(clearUserProfileErrorsByType(codes));
    setMode('edit');
  };

  const change = (name: keyof ProfileTexts) => (text: string) => {
    dispatch(clearUserProfileErrorsByType(Object.keys(refusalsOf[name] ?? {})));
    setTyped(before => ({ ...before, [name]: text }));
  };

  const save = () => {
    const { phone, ...rest } = texts;
    dispatch(
      updateUserProfileAction({
        ...rest,
        ...(isPhoneGiven(phone) && { phone }),
        profile_image: profile_image ?? undefined,
        organizationId: membershipId,
        onSuccess: reset,
      }),
    );
    setMode('saving');
  };

  const isEmailRefused = isEmailLeft && texts.email !== '' && !isEmailAccepted(texts.email);
  return {
    texts,
    withContact,
    // Who lacks a name has nothing to look at yet.
    isEditing: mode !== 'view' || !withContact,
    isSaving: mode === 'saving',
    isValid: isProfileValid(texts, { withContact, dialCode }),
    emailError: findRefusal(
      emailRefusals,
      codes,
      isEmailRefused ? emailRefusals.bad_email : undefined,
    ),
    phoneError: findRefusal(phoneRefusals, codes),
    setIsEmailLeft,
    change,
    edit,
    cancel: reset,
    save,
  };
}
