import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { setTermsConditionsVisible } from '@/data/accounts/auth_form/authFormSlice';
import { log } from '@/core/activity/appActivitySlice';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { WebViewModal } from '@/ui/web_view/WebViewModal';
import {
  TERMS_CONDITIONS_NATIVE,
  TERMS_CONDITIONS_PDF,
  URL_PRIVACY,
} from '@/core/environment/legalDocuments';
import { isTermsConditionsVisibleSelector } from '@/data/accounts/auth_form/authFormSelectors';

/** The terms of use over the whole screen; the web app opens them in a tab instead. */
function TermsConditionsModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isVisible = useSelector(isTermsConditionsVisibleSelector);
  if (isWeb) return null;
  return (
    <WebViewModal
      url={TERMS_CONDITIONS_NATIVE}
      title={t('authForm.terms')}
      isVisible={isVisible}
      withCloseIcon
      onClose={() => dispatch(setTermsConditionsVisible(false))}
    />
  );
}

/** Links to the terms of use and the privacy policy: browser tabs on the web, views on phones. */
export function Agreement() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [isPrivacyVisible, setPrivacyVisible] = useState(false);

  const openTerms = () => {
    dispatch(log({ event: 'AuthForm.handleTermsConditionsPress' }));
    if (!isWeb) dispatch(setTermsConditionsVisible(true));
  };

  return (
    <View style={styles.line}>
      <Text style={styles.text}>{t('authForm.agreeToOur')}</Text>
      <Link title={t('authForm.terms')} url={TERMS_CONDITIONS_PDF} onPress={openTerms} />
      <Text style={styles.text}>{t('authForm.and')}</Text>
      <Link
        title={t('authForm.privacyPolicy')}
        url={URL_PRIVACY}
        onPress={() => setPrivacyVisible(!isWeb)}
      />
      <TermsConditionsModal />
      {!isWeb && (
        <WebViewModal
          url={URL_PRIVACY}
          title={t('authForm.privacyPolicy')}
          isVisible={isPrivacyVisible}
          withCloseIcon
          onClose={() => setPrivacyVisible(false)}
        />
      )}
    </View>
  );
}

function Link({ title, url, onPress }: { title: string; url: string; onPress: () => void }) {
  const address = isWeb && { href: url, hrefAttrs: { target: '_blank', rel: 'noreferrer' } };
  return (
    <Touchable accessibilityRole="link" hitSlop={8} onPress={onPress} {...address}>
      <Text style={[styles.text, styles.link]}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 4,
    marginTop: 12,
  },
  text: {
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: fontSizes.s13 * 1.5,
  },
  link: { textDecorationLine: 'underline' },
});
