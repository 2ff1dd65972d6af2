import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { SettingsTooltip } from '@/ui/settings_tooltip/SettingsTooltip';
import { SettingsButton } from '@/ui/buttons/SettingsButton';
import { Switch } from '@/ui/form/Switch';
import { useSetting } from '@/ui/form/useSetting';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  isPublicDefault: boolean;
  onClose: () => void;
  /** Given the new value, after "Done". Whoever shows the settings closes them then. */
  onApplyToggleIsPublic: (isPublic: boolean) => void;
  renderLeftButton?: () => ReactNode;
}

/** Whether everybody may find the playlist. Edits a copy of the choice. */
export function PlaylistSettingsModal({
  isVisible,
  isPublicDefault,
  onClose,
  onApplyToggleIsPublic,
  renderLeftButton,
}: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const playlist_id = useSelector(editedPlaylistSelector)?.id;
  const [isPublic, setIsPublic] = useSetting(isPublicDefault);
  const label = t('playlistCreated.settings.isPublic');

  const dismiss = () => {
    onClose();
    setIsPublic(isPublicDefault);
  };
  const confirm = () => {
    if (isPublic === isPublicDefault) {
      onClose();
      return;
    }
    const props = { playlist_id, toggle_type: 'is_public', is_on: isPublic };
    dispatch(trackEvent({ event: 'playlist_change_toggle', props }));
    onApplyToggleIsPublic(isPublic);
  };

  return (
    <SettingsTooltip
      isVisible={isVisible}
      onClose={dismiss}
      renderContent={() => (
        <View style={styles.content}>
          <View style={styles.line}>
            <Text style={styles.label}>{label}</Text>
            <Switch isOn={isPublic} onToggle={setIsPublic} label={label} />
          </View>
          <Text style={styles.info}>{t('playlistCreated.settings.isPublicInfo')}</Text>
          <View style={styles.line}>
            <View>{renderLeftButton?.()}</View>
            <SettingsButton label={t('playlistCreated.settings.done')} onPress={confirm} />
          </View>
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingTop: 24, paddingBottom: 10, paddingHorizontal: calcWidth(24) },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  label: {
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    lineHeight: 1.35 * fontSizes.s16,
  },
  info: { color: tones.secondaryText, fontSize: fontSizes.s14, lineHeight: 1.4 * fontSizes.s14 },
});
