import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { organizationFeaturesSelector } from '@/data/accounts/organizations/organizationSelectors';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { log } from '@/core/activity/appActivitySlice';
import { FEATURE_FLAG_IDS } from '@/core/environment/environment';
import { supportChat } from '@/core/tracking/supportChat';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';

/** Where everybody sees only the numbers of their own people, this says so. */
export function RestrictedDataBanner() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const features = useSelector(organizationFeaturesSelector);
  const config = useSelector(configSelector);
  if (!features.includes(FEATURE_FLAG_IDS.OrgChart)) return null;
  if (config?.featureFlags?.hideAllowedDataOnlyBanner) return null;

  const articleId = config?.intercom?.restrictedDataArticleId;
  const handleLearnMorePress = () => {
    dispatch(log({ event: 'RestrictedDataBanner.handleLearnMorePress' }));
    if (articleId) void supportChat.displayArticle(articleId);
  };
  return (
    <View style={styles.banner}>
      <Text style={styles.text}>{t('veskScreen.restrictedDataBanner.text')}</Text>
      {!!articleId && (
        <LinkButton
          fontSize={fontSizes.s13}
          label={t('veskScreen.restrictedDataBanner.learnMore')}
          onPress={handleLearnMorePress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignSelf: 'center', alignItems: 'center', maxWidth: calcWidth(339) },
  text: { color: tones.secondaryText, fontSize: fontSizes.s13, textAlign: 'center' },
});
