import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { settings } from '@/core/environment/settings';
import { supportChat } from '@/core/tracking/supportChat';
import { VideoModal } from '@/shared/media/video_modal/VideoModal';
import { PowerpointIcon } from '@/ui/bottom_panel/importIcons';
import { Touchable } from '@/ui/buttons/Touchable';
import { BaseModal } from '@/ui/dialogs/BaseModal';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** How a PowerPoint presentation becomes an intro: through Google Slides, or with some help. */
export function PowerpointModal({ isVisible, onClose }: Props) {
  const { t } = useTranslation();
  const [isVideoShown, setIsVideoShown] = useState(false);
  const ways = [
    {
      text: t('powerpointPresentation.descriptionOptionUseGoogleSlides'),
      link: t('powerpointPresentation.learnHow'),
      onPress: () => setIsVideoShown(true),
    },
    {
      text: t('powerpointPresentation.descriptionOptionSend'),
      link: t('powerpointPresentation.contactSupport'),
      onPress: () => void supportChat.showNewMessage(t('powerpointPresentation.intercom')),
    },
  ];
  return (
    <>
      <BaseModal
        accessibilityLabel={t('powerpointPresentation.title')}
        isVisible={isVisible}
        onClose={onClose}
      >
        <PowerpointIcon />
        <Text accessibilityRole="header" style={styles.title}>
          {t('powerpointPresentation.title')}
        </Text>
        <Text style={styles.description}>{t('powerpointPresentation.description')}</Text>
        {ways.map(({ text, link, onPress }, index) => (
          <View key={link} style={styles.way}>
            <Text style={styles.text}>{`${index + 1}.`}</Text>
            <View style={styles.texts}>
              <Text style={styles.text}>{text}</Text>
              <Touchable accessibilityRole="link" onPress={onPress}>
                <Text style={[styles.text, styles.link]}>{link}</Text>
              </Touchable>
            </View>
          </View>
        ))}
      </BaseModal>
      <VideoModal
        isVisible={isVideoShown}
        videoUrl={settings.powerpointVideoId}
        videoLinkRequired
        isAutoPlay
        isMutedInitial={false}
        btnRightLabel={t('common.Close')}
        btnRightStyle="primary"
        onBtnRightClick={() => setIsVideoShown(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: calcHeight(12),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
  description: {
    marginTop: calcHeight(8),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    textAlign: 'center',
  },
  way: { flexDirection: 'row', alignSelf: 'stretch', gap: 8, marginTop: calcHeight(16) },
  texts: { flex: 1, alignItems: 'flex-start' },
  text: { fontSize: fontSizes.s15, lineHeight: 1.5 * fontSizes.s15 },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    textDecorationLine: 'underline',
  },
});
