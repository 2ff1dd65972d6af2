import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { playlistSubjectSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

const LONGEST_NAME = 40;

/** Starts empty at every visit, and shows the playlist's name outside of them. */
export function PlaylistNameInput({ onRename }: { onRename: (name: string) => void }) {
  const { t } = useTranslation();
  const subject = useSelector(playlistSubjectSelector);
  const [typed, setTyped] = useState<string>();

  const change = (text: string) => {
    if (text.length > LONGEST_NAME || text === subject) return;
    setTyped(text);
    onRename(text);
  };

  return (
    <Input
      accessibilityLabel={t('playlistCreated.name')}
      enterKeyHint="done"
      onBlur={() => setTyped(undefined)}
      onChangeText={change}
      onFocus={() => setTyped('')}
      placeholder={t('playlistCreated.name')}
      placeholderTextColor={tones.secondaryText}
      style={[styles.input, typed !== undefined && styles.focused]}
      testID="playlist-input-name"
      value={typed ?? subject}
    />
  );
}

const styles = StyleSheet.create({
  input: {
    width: calcWidth(300),
    maxWidth: '100%',
    height: calcHeight(46),
    marginVertical: calcHeight(16),
    paddingHorizontal: calcWidth(12),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  focused: { borderColor: colors.primaryBlue },
});
