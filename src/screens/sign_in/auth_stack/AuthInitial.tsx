import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import type { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { setCurrentFlow, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { LandingButtons } from '@/screens/sign_in/landing/LandingButtons';
import { LandingPicture } from '@/screens/sign_in/landing/LandingPicture';
import { LandingTitle } from '@/screens/sign_in/landing/LandingTitle';
import { LanguageButton } from '@/screens/sign_in/landing/LanguageButton';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** The landing of the phone app. */
export function AuthInitial() {
  const dispatch = useDispatch();
  const { top, bottom } = useSafeAreaInsets();

  const open = (flow: EAuthFlowType, form: EAuthFormType) => {
    dispatch(setCurrentFlow(flow));
    dispatch(setCurrentForm(form));
    navigate(Routes.AuthStack.StackName, { screen: Routes.AuthStack.Auth });
  };

  return (
    <LinearGradient colors={colors.questionnaireGradient} style={styles.screen}>
      <View style={[styles.top, { marginTop: top + 16 }]}>
        <VesksWordmark width={calcWidth(80)} height={calcWidth(27)} />
        <LanguageButton />
      </View>
      <LandingPicture style={styles.picture} />
      <View style={[styles.words, { paddingBottom: bottom + calcHeight(28) }]}>
        <LandingTitle />
        <LandingButtons onChoice={open} />
      </View>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: calcWidth(24),
  },
  picture: { flex: 1, marginVertical: calcHeight(16), marginHorizontal: calcWidth(12) },
  words: {
    gap: calcHeight(28),
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: calcWidth(24),
  },
});
