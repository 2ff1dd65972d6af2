import { useSelector } from 'react-redux';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ReactNode } from 'react';
import { isWeb } from '@/platform/os';
import { isSsoInProgressSelector } from '@/data/accounts/auth/authSelectors';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { LogoutFrames } from '@/screens/sign_in/landing/LogoutFrames';
import { FormContainer } from '@/screens/sign_in/form_parts/FormContainer';
import { BackButton } from '@/ui/headers/BackButton';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcHeight, calcWidth, WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { LandingPanel } from '@/screens/sign_in/landing/LandingPanel';
import { colors } from '@/ui/theme/theme';
import { CurrentForm } from './CurrentForm';
import { SsoLoader } from './SsoLoader';
import { useAuthBack } from './useAuthBack';

/** The form in a column; in a wide window with the product's picture beside it. */
function AuthPage({ children }: { children: ReactNode }) {
  const isWide = useWindowDimensions().width >= WEB_WIDE_WINDOW;
  return (
    <View style={styles.page}>
      {isWide && <LandingPanel />}
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <View role="main" style={styles.card}>
          {children}
        </View>
      </ScrollView>
    </View>
  );
}

/** The way back and the product's name above each form. */
const AuthTop = ({ onBack }: { onBack?: () => void }) => (
  <View style={styles.top}>
    <View style={styles.side}>{onBack && <BackButton onPress={onBack} />}</View>
    <View pointerEvents="none">
      <VesksWordmark width={calcWidth(91)} height={calcWidth(31)} />
    </View>
    <View style={styles.side} />
  </View>
);

/** The one screen of all sign-in forms; each one starts scrolled to its top. */
export function Auth() {
  const isSsoInProgress = useSelector(isSsoInProgressSelector);
  const currentForm = useSelector(currentFormSelector);
  const { hasWayBack, handleBackButtonPress } = useAuthBack();
  if (isSsoInProgress) return <SsoLoader />;

  const Frame = isWeb ? AuthPage : FormContainer;
  return (
    <>
      <Frame key={currentForm}>
        <AuthTop onBack={hasWayBack ? handleBackButtonPress : undefined} />
        <CurrentForm />
      </Frame>
      <LogoutFrames />
    </>
  );
}

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: calcHeight(20),
    paddingBottom: calcHeight(28),
  },
  side: { width: calcWidth(40), height: calcWidth(40) },
  page: { flex: 1, flexDirection: 'row', backgroundColor: colors.white },
  scroll: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 24, paddingBottom: 32 },
  card: { flexGrow: 1, width: '100%', maxWidth: 358 },
});
