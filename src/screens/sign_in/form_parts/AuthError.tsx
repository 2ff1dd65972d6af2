import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useTranslation } from 'react-i18next';
import { isFormBusySelector, authFailureSelector } from '@/data/accounts/auth/authSelectors';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { useAnnounced } from '@/ui/toasts/useAnnounced';
import { Transition } from '@/ui/widgets/Transition';
import { failureText } from '@/core/errors/failureOf';

interface Props {
  isVisible: boolean;
  children: ReactNode;
}

/**
 * What the server refused. Always there, so that screen readers hear the text arrive. It goes with the next
 * attempt, but its room stays until that has ended: no button moves away under a finger.
 */
export function AuthError({ isVisible, children }: Props) {
  const isBusy = useSelector(isFormBusySelector);
  const [hasRoom, setHasRoom] = useState(isVisible);
  if (hasRoom !== isVisible && (isVisible || !isBusy)) setHasRoom(isVisible);
  useAnnounced(isVisible && typeof children === 'string' ? children : '');
  return (
    <Transition
      role="alert"
      accessibilityLiveRegion="assertive"
      states={states}
      state={Number(hasRoom) + Number(isVisible)}
      duration={300}
      style={styles.line}
    >
      {isVisible && <Text style={styles.text}>{children}</Text>}
    </Transition>
  );
}

// Longer texts make the line grow.
const states = [
  { minHeight: 0, opacity: 0 },
  { minHeight: 40, opacity: 0 },
  { minHeight: 40, opacity: 1 },
];

/** Why the last attempt came to nothing, when it wasn't for what was typed. */
export function FormFailure() {
  const { t } = useTranslation();
  const failure = useSelector(authFailureSelector);
  return (
    <AuthError isVisible={failure !== null}>
      {failure && `${t('networkErrorToast.title')}. ${t(failureText(failure))}`}
    </AuthError>
  );
}

const styles = StyleSheet.create({
  line: { alignSelf: 'center', justifyContent: 'center', maxWidth: '100%' },
  text: {
    paddingBottom: 20,
    color: tones.danger,
    fontFamily: fontFamilies.GilroyMedium,

    lineHeight: fontSizes.s14 * 1.35,
    textAlign: 'center',
  },
});
