import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { URL_PRIVACY } from '@/core/environment/legalDocuments';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { ExternalLink } from '@/ui/form/ExternalLink';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { WebViewModal } from '@/ui/web_view/WebViewModal';

/** The app's version, and the way to the privacy policy. */
export function DrawerFoot() {
  const { t } = useTranslation();
  const [isPrivacyShown, setIsPrivacyShown] = useState(false);
  const privacy = t('drawerNavigator.privacyPolicy');
  const version = `${deviceInfo.versionName} (${deviceInfo.buildNumber})`;
  const label = <Text style={styles.text}>{privacy}</Text>;
  return (
    <View style={styles.foot}>
      <Text numberOfLines={1} style={[styles.text, styles.version]}>
        {t('drawerNavigator.versionNumber', { version })}
      </Text>
      {isWeb ? (
        <ExternalLink hitSlop={8} url={URL_PRIVACY}>
          {label}
        </ExternalLink>
      ) : (
        <>
          <Touchable hitSlop={12} onPress={() => setIsPrivacyShown(true)}>
            {label}
          </Touchable>
          <WebViewModal
            isVisible={isPrivacyShown}
            onClose={() => setIsPrivacyShown(false)}
            title={privacy}
            url={URL_PRIVACY}
            withCloseIcon
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: calcWidth(14),
    paddingHorizontal: calcWidth(12),
  },
  text: { color: colors.gray19, fontSize: fontSizes.s11, lineHeight: 1.4 * fontSizes.s11 },
  version: { flexShrink: 1 },
});
