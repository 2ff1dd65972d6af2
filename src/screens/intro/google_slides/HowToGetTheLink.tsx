import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { TextIn } from '@/core/texts/textKey';
import { isGoogleSlidesExplainerVisibleInitialSelector } from '@/core/activity/appActivitySelectors';
import { openWindow } from '@/platform/links/openWindow';
import { isWeb } from '@/platform/os';
import { shareMessage } from '@/platform/share/shareMessage';
import { BottomSheet } from '@/ui/bottom_sheet/BottomSheet';
import { PillButton } from '@/ui/buttons/PillButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { supportChat } from '@/core/tracking/supportChat';
import { QuestionBubbleIcon } from '@/ui/brand/QuestionBubbleIcon';
import { googleSlidesSites } from './googleSlidesSites';

interface Props {
  /** There is no code yet. */
  isNeeded: boolean;
  onReadMorePress: () => void;
}

/** Where the embed code comes from. Stands open until a presentation has been imported once. */
export function HowToGetTheLink({ isNeeded, onReadMorePress }: Props) {
  const { t } = useTranslation();
  const isVisibleInitial = useSelector(isGoogleSlidesExplainerVisibleInitialSelector);
  return (
    <BottomSheet
      withCloseButton
      fontSize={fontSizes.s20}
      height={calcHeight(isWeb ? 350 : 430)}
      isVisibleInitial={isVisibleInitial && isNeeded}
      title={t(`googleSlides.${isWeb ? 'howToGetTheLink' : 'howToGetTheLinkMobile'}`)}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {isWeb ? <OnComputer /> : <OnPhone />}
        <SupportBlock onReadMorePress={onReadMorePress} />
      </ScrollView>
    </BottomSheet>
  );
}

function OnComputer() {
  const { t } = useTranslation();
  return (
    <>
      <Text style={[styles.text, styles.centred]}>{t('googleSlides.bottomSheetText')}</Text>
      <Touchable accessibilityRole="link" onPress={() => openWindow(googleSlidesSites.guide)}>
        <Text style={[styles.text, styles.centred, styles.link]}>
          {t('googleSlides.learnHow')} <Text style={styles.best}>{t('googleSlides.yourBest')}</Text>{' '}
          {t('googleSlides.vesk')}
        </Text>
      </Touchable>
    </>
  );
}

function OnPhone() {
  const { t } = useTranslation();
  const step = (key: TextIn<'googleSlides.bottomSheetTextMobile'>) =>
    t(`googleSlides.bottomSheetTextMobile.${key}`);
  const sendLink = async () => {
    const button = step('getAppLinkForComputer');
    const result = await shareMessage(googleSlidesSites.webApp, button);
    if (result === 'copied') toast(t('googleSlides.linkCopied'));
  };
  return (
    <View style={styles.steps}>
      <Text style={styles.text}>{step('title')}</Text>
      <Text style={[styles.text, styles.indented]}>1. {step('usingComputer')}</Text>
      <Text style={[styles.text, styles.further]}>• {step('usingComputerOpen')}</Text>
      <Text style={[styles.text, styles.further]}>• {step('usingComputerCopy')}</Text>
      <Text style={[styles.text, styles.indented]}>
        2. <Text style={[styles.text, styles.bold]}>{step('recommended')}</Text>.{' '}
        {step('recomendedOpen')}
      </Text>
      <PillButton
        inverted
        content={step('getAppLinkForComputer')}
        onPress={() => void sendLink()}
        style={styles.share}
      />
    </View>
  );
}

/** Two ways to more help: an explainer, or somebody to write to. */
function SupportBlock({ onReadMorePress }: Pick<Props, 'onReadMorePress'>) {
  const { t } = useTranslation();
  const contact = () => void supportChat.showNewMessage(t('googleSlides.intercom'));
  return (
    <View style={styles.block}>
      <QuestionBubbleIcon width={calcWidth(39)} height={calcWidth(39)} />
      <View style={styles.texts}>
        <Text style={styles.title}>{t('support.title')}</Text>
        <View style={styles.line}>
          <Touchable accessibilityRole="link" onPress={onReadMorePress}>
            <Text style={styles.supportLink}>{t('support.readMore')}</Text>
          </Touchable>
          <Text style={styles.supportText}>{t('support.or')}</Text>
          <Touchable accessibilityRole="link" onPress={contact}>
            <Text style={styles.supportLink}>{t('support.contact')}</Text>
          </Touchable>
        </View>
      </View>
    </View>
  );
}

const supportText = { fontSize: fontSizes.s15, lineHeight: 1.45 * fontSizes.s15 };

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    gap: calcHeight(10),
    paddingHorizontal: calcWidth(20),
    paddingBottom: calcHeight(20),
  },
  text: { fontSize: fontSizes.s15, lineHeight: 1.5 * fontSizes.s15 },
  centred: { maxWidth: 460, textAlign: 'center' },
  link: { color: colors.primaryBlue },
  best: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s15 },
  bold: { fontFamily: fontFamilies.GilroyBold },
  steps: { alignSelf: 'stretch', gap: calcHeight(4) },
  indented: { paddingStart: calcWidth(10) },
  further: { paddingStart: calcWidth(20) },
  share: {
    height: calcHeight(50),
    marginTop: calcHeight(10),
    borderWidth: 1,
    borderColor: colors.primaryBlue,
  },
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcWidth(10),
    maxWidth: '100%',
    minHeight: calcHeight(64),
    marginTop: calcHeight(10),
  },
  texts: { flexShrink: 1 },
  title: { ...supportText, fontFamily: fontFamilies.GilroyMedium },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 5 },
  supportText,
  supportLink: { ...supportText, color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
});
