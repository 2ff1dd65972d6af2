import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { setCurrentFlow, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { log } from '@/core/activity/appActivitySlice';
import { MARKETING_SITE_URL } from '@/core/environment/environment';
import { isWeb } from '@/platform/os';
import { ExternalLink } from '@/ui/form/ExternalLink';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones, fontFamilies } from '@/ui/theme/theme';
import { useI18n } from '@/core/texts/useI18n';
import { APP_LANGUAGES } from '@/core/texts/languages';
import { Touchable } from '@/ui/buttons/Touchable';
import { LandingButtons } from './LandingButtons';
import { LandingPicture } from './LandingPicture';
import { LandingTitle } from './LandingTitle';

const BOOK_A_DEMO_URL = `${MARKETING_SITE_URL}/book-a-demo/`;

const EVENTS = {
  [EAuthFlowType.SIGN_IN]: 'InitialForm.handleSignInButtonPress',
  [EAuthFlowType.SIGN_UP]: 'InitialForm.handleSignUpButtonPress',
};

/** The landing of the web app. */
export function InitialForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { width, height } = useWindowDimensions();
  const isWide = width >= WEB_WIDE_WINDOW;

  const open = (flow: EAuthFlowType, destination: EAuthFormType) => {
    const data = { destination, currentForm: EAuthFormType.INITIAL };
    dispatch(log({ event: EVENTS[flow], data }));
    dispatch(setCurrentFlow(flow));
    dispatch(setCurrentForm(destination));
  };

  return (
    <View style={styles.form}>
      {!isWide && <LandingPicture style={{ height: 0.38 * height }} />}
      <LandingTitle />
      <LandingButtons onChoice={open} />
      {isWeb && (
        <View style={styles.demo}>
          <ExternalLink url={BOOK_A_DEMO_URL}>
            <Text style={[styles.demoText, styles.demoLink]}>
              {t('initialScreen.bookADemoLink')}
            </Text>
          </ExternalLink>
          <Text style={styles.demoText}>{t('initialScreen.bookADemoText')}</Text>
        </View>
      )}
      <LanguageLinks />
    </View>
  );
}

/** Every language in its own name: whoever needs another one can't read this one. */
function LanguageLinks() {
  const { t } = useTranslation();
  const { i18n, changeLanguage } = useI18n();

  return (
    <View role="group" accessibilityLabel={t('buttons.language')} style={styles.links}>
      {APP_LANGUAGES.map(({ lang, title }) => {
        const isCurrent = lang === i18n.language;
        return (
          <Touchable
            key={lang}
            aria-current={isCurrent}
            hitSlop={6}
            onPress={() => changeLanguage(lang)}
            style={styles.link}
          >
            <Text style={[styles.name, isCurrent && styles.current]}>{title}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 28 },
  demo: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  demoText: { color: tones.secondaryText, fontSize: fontSizes.s15, lineHeight: 22 },
  demoLink: { color: colors.primaryBlue, textDecorationLine: 'underline' },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  link: { paddingHorizontal: 6, paddingVertical: 5, borderRadius: 8 },
  name: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  current: { color: colors.text, fontFamily: fontFamilies.GilroyMedium },
});
