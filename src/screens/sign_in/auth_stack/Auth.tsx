import { useSelector } from 'react-redux';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
} from 'react-native';
import { useState, type ReactNode } from 'react';
import { LinearGradient } from 'expo-linear-gradient';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import {
  isDisplayLogoutFramesSelector,
  isSsoInProgressSelector,
} from '@/data/accounts/auth/authSelectors';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { BackButton } from '@/ui/headers/BackButton';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcHeight, calcWidth, WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { createShadow } from '@/ui/shadow/createShadow';
import { DASHBOARD_URL, SITE_URL } from '@/core/environment/environment';
import { WebPage } from '@/platform/web_view/WebPage';
import { Transition } from '@/ui/widgets/Transition';
import { LandingPicture } from '@/screens/sign_in/landing/LandingPicture';
import { CurrentForm } from './CurrentForm';
import { SsoLoader } from './SsoLoader';
import { useAuthBack } from './useAuthBack';

/** After a sign-out these unseen pages end the sessions of the web sites as well. */
function LogoutFrames() {
  const isDisplayed = useSelector(isDisplayLogoutFramesSelector);
  if (!isDisplayed) return null;
  return (
    <View aria-hidden pointerEvents="none" style={styles.frames}>
      <WebPage url={`${DASHBOARD_URL}/login?action=logout`} />
      <WebPage url={`${SITE_URL}/auth?action=logout`} />
    </View>
  );
}

interface FrameProps {
  /** Each one starts scrolled to its top. */
  form: string;
  children: ReactNode;
}

/** The white card on which the phone app shows its sign-in forms; it grows and shrinks with them. */
function FormContainer({ form, children }: FrameProps) {
  const { top, bottom } = useSafeAreaInsets();
  // Where it comes from, and where it goes, by turns.
  const [card, setCard] = useState({ heights: [calcHeight(740), calcHeight(740)], state: 0 });
  const follow = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    setCard(({ heights, state }) => ({
      heights: state === 0 ? [heights[0], height] : [height, heights[1]],
      state: 1 - state,
    }));
  };
  return (
    <LinearGradient colors={colors.questionnaireGradient} style={styles.screen}>
      <KeyboardAwareView
        key={form}
        contentContainerStyle={[
          styles.phoneContent,
          { paddingTop: top + calcHeight(14), paddingBottom: bottom + calcHeight(20) },
        ]}
      >
        <Transition
          duration={200}
          state={card.state}
          states={card.heights.map(height => ({ height }))}
          style={styles.phoneCard}
        >
          <View onLayout={follow} style={styles.phoneForm}>
            {children}
          </View>
        </Transition>
      </KeyboardAwareView>
    </LinearGradient>
  );
}

/** The form in a column; in a wide window with the product's picture beside it. */
function AuthPage({ form, children }: FrameProps) {
  const isWide = useWindowDimensions().width >= WEB_WIDE_WINDOW;
  return (
    <View style={styles.page}>
      {isWide && <LandingPanel />}
      <ScrollView key={form} style={styles.scroll} contentContainerStyle={styles.content}>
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

/** The one screen of all sign-in forms. */
export function Auth() {
  const isSsoInProgress = useSelector(isSsoInProgressSelector);
  const currentForm = useSelector(currentFormSelector);
  const { hasWayBack, handleBackButtonPress } = useAuthBack();
  if (isSsoInProgress) return <SsoLoader />;

  const Frame = isWeb ? AuthPage : FormContainer;
  return (
    <>
      <Frame form={currentForm}>
        <AuthTop onBack={hasWayBack ? handleBackButtonPress : undefined} />
        <CurrentForm />
      </Frame>
      <LogoutFrames />
    </>
  );
}

/** Fills the other half of wide windows beside every sign-in form. */
const LandingPanel = () => (
  <LinearGradient colors={colors.questionnaireGradient} style={styles.panel}>
    <LandingPicture style={styles.picture} />
  </LinearGradient>
);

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
  screen: { flex: 1 },
  phoneContent: { alignItems: 'center', paddingHorizontal: calcWidth(16) },
  phoneCard: {
    width: '100%',
    maxWidth: 480,
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...createShadow({ distance: 24, offset: [0, 4] }),
  },
  phoneForm: { paddingBottom: calcHeight(28), paddingHorizontal: calcWidth(18) },
  frames: { position: 'absolute', top: -100, start: -100, width: 1, height: 1, overflow: 'hidden' },
  panel: { flex: 1, padding: 40 },
  picture: {
    flex: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 620,
    maxHeight: 680,
    marginVertical: 'auto',
  },
});
