import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

export interface BackToFeedProps extends Pick<TouchableProps, 'dataSet'> {
  /** What is left, for tracking. */
  tracked: { vesk_id?: number | null } | { playlist_id?: number };
  /** There is nothing more to do here: says so, and stands out. */
  notice?: string;
}

/** The way from something new to the feed, where it stands now. */
export function BackToFeed({ tracked, notice, dataSet }: BackToFeedProps) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const leave = () => {
    dispatch(trackEvent({ event: 'back_to_my_feed', props: tracked }));
    dispatch(setHomeActiveTab(Tabs.FEED));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };
  return (
    <Touchable dataSet={dataSet} onPress={leave} style={styles.back}>
      <Text style={[styles.label, !!notice && styles.notice]}>
        {notice ?? t('veskCreated.backToMyFeed')}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  back: {
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: radii.small,
  },
  label: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
  notice: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s17,
  },
});
