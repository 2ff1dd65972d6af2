import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { YoutubeIcon } from '@/ui/shadowed_button/YoutubeIcon';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import type { MenuProps } from './bottomPanelMenus';
import {
  FacebookIcon,
  GoogleSlidesIcon,
  InstagramIcon,
  PowerpointIcon,
  TiktokIcon,
} from './importIcons';

const importFromGoogleSlidesDataSet = { cy: 'ImportMediaMenu-google-slides-btn' };
const importFromYoutubeDataSet = { cy: 'ImportMediaMenu-youtube-btn' };

export function ImportMediaMenu({ onClosePanel, ...handlers }: MenuProps<'ImportMedia'>) {
  const isMenu = useIsWideWindow();
  const tiles = [
    { title: 'PowerPoint', icon: <PowerpointIcon />, onPress: handlers.onPowerpointPress },
    {
      title: 'Google Slides',
      icon: <GoogleSlidesIcon />,
      onPress: handlers.onGoogleSlidesPress,
      dataSet: importFromGoogleSlidesDataSet,
    },
    {
      title: 'YouTube',
      icon: <YoutubeIcon width={39} height={39} />,
      onPress: handlers.onYoutubePress,
      dataSet: importFromYoutubeDataSet,
    },
    {
      title: 'Instagram',
      icon: <InstagramIcon />,
      onPress: handlers.onInstagramPress,
      comingOn: 'soon',
    },
    {
      title: 'Facebook',
      icon: <FacebookIcon />,
      onPress: handlers.onFacebookPress,
      comingOn: 'soon',
    },
    {
      title: 'TikTok',
      icon: <TiktokIcon />,
      onPress: handlers.onTiktokPress,
      comingOn: 'soon',
    },
  ];

  return (
    <View style={[styles.menu, isMenu && styles.withoutGrip]}>
      <Text style={styles.title}>Import</Text>
      <View style={styles.tiles}>
        {tiles.map(({ title, icon, onPress, comingOn, dataSet }) => (
          <ShadowedButton
            key={title}
            small
            width={TILE}
            title={title}
            renderIcon={() => icon}
            comingOn={comingOn}
            dataSet={dataSet}
            onPress={onPress && (() => onClosePanel(onPress))}
            style={styles.tile}
          />
        ))}
      </View>
    </View>
  );
}

const TILE = calcWidth(96);

const styles = StyleSheet.create({
  menu: { alignItems: 'center', alignSelf: 'stretch', minHeight: calcHeight(320) },
  withoutGrip: { paddingVertical: 24 },
  title: {
    marginBottom: calcHeight(22),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s17,
  },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    width: calcWidth(390),
    maxWidth: '100%',
    // Leaves room for three tiles in a line on the narrowest phones.
    paddingHorizontal: calcWidth(12),
  },
  tile: { margin: calcWidth(8) },
});
