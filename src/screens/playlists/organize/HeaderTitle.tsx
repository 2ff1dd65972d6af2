import { useNavigation, type NavigationProp } from '@react-navigation/native';
import Plus from 'lucide-react-native/icons/plus';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import {
  editedPlaylistSelector,
  selectedVesksSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** The middle of the header: what there is, and the way to more vesks on its lower edge. */
export function HeaderTitle({ isEditMode }: { isEditMode: boolean }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<RouteParams>>();
  const { length: count } = useSelector(selectedVesksSelector);
  const playlist_id = useSelector(editedPlaylistSelector)?.id;

  const addVesks = () => {
    if (!navigation.isFocused()) return;
    if (isEditMode) {
      navigation.navigate(Routes.EditPlaylistStack.AddVesks);
      return;
    }
    dispatch(trackEvent({ event: 'add_vesk_to_playlist_btn', props: { playlist_id } }));
    navigation.goBack();
  };

  return (
    <View style={styles.middle}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {t('createPlaylistStack.navTitles.organize')}
      </Text>
      <Text numberOfLines={1} style={styles.count}>
        {count} {t('createPlaylistStack.organizePlaylist.vesks', { count })}
      </Text>
      <View style={styles.edge}>
        <RoundButton label={t('createPlaylistStack.navTitles.addVesks')} onPress={addVesks}>
          <Plus color={colors.primaryBlue} size={calcWidth(22)} strokeWidth={2.5} />
        </RoundButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexShrink: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  // Leaves room for the button below.
  count: { marginBottom: calcHeight(10), color: tones.secondaryText, fontSize: fontSizes.s13 },
  edge: { position: 'absolute', bottom: -calcWidth(30) },
});
