import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import Globe from 'lucide-react-native/icons/globe';
import { useTranslation } from 'react-i18next';
import type { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { setCurrentFlow, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { LandingButtons } from '@/screens/sign_in/landing/LandingButtons';
import { LandingPicture } from '@/screens/sign_in/landing/LandingPicture';
import { LandingTitle } from '@/screens/sign_in/landing/LandingTitle';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { languages } from '@/core/texts/languages';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';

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

/** Opens the menu of languages. */
function LanguageButton() {
  const { t, i18n } = useTranslation();
  const dispatch = useDispatch();
  const current = languages.find(({ code }) => code === i18n.language);
  const componentName = EBottomPanelComponentName.LanguageSelectMenu;
  return (
    <Touchable
      accessibilityLabel={[t('buttons.language'), current?.ownName].filter(Boolean).join(': ')}
      hitSlop={8}
      onPress={() => dispatch(showBottomPanel({ componentName }))}
      style={styles.button}
    >
      <Globe size={18} strokeWidth={1.75} color={colors.text} />
      <Text style={styles.name}>{current?.ownName}</Text>
    </Touchable>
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
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: colors.white,
  },
  name: { fontFamily: fontFamilies.GilroyMedium },
});
