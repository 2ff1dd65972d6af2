import { useIsFocused } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { ChipButton } from '@/ui/buttons/ChipButton';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { SortableRows } from '@/ui/sorting/SortableRows';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { BottomController } from '../add_vesks/BottomController';
import { VeskCount } from '../add_vesks/VeskCount';
import { HeaderTitle } from './HeaderTitle';
import { OrganizeVeskItem, ROW_HEIGHT } from './OrganizeVeskItem';
import { useOrganizePlaylist } from './useOrganizePlaylist';

const watchInOrderToggleDataSet = { cy: 'watch-in-order-toggle' };
const organizePlaylistContinueButtonDataSet = {
  cy: 'continue-from-organize-playlist-button',
};

interface Props {
  navigation: VeskScreenNavigation;
}

/** Puts the vesks of a playlist in order, and takes some out again. */
export function OrganizePlaylist({ navigation }: Props) {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const playlist = useOrganizePlaylist(navigation);
  const { selectedVesks, editMode, isRemoving, toggleRemoving } = playlist;

  useLayoutEffect(() => {
    if (!isFocused) return;
    navigation.setOptions({
      withShadow: true,
      headerTitle: isRemoving
        ? t('createPlaylistStack.organizePlaylist.removeVesks')
        : () => <HeaderTitle isEditMode={editMode} />,
      headerRight: () => (
        <DeleteButton
          accessibilityLabel={t('createPlaylistStack.organizePlaylist.removeVesks')}
          width={calcWidth(41)}
          height={calcWidth(41)}
          isActive={isRemoving}
          onPress={toggleRemoving}
        />
      ),
    });
  }, [navigation, isFocused, isRemoving, editMode, toggleRemoving, t]);

  const renderRow = useCallback(
    (item: SelectedVeskEntry) => <OrganizeVeskItem item={item} isDeleteVeskMode={isRemoving} />,
    [isRemoving],
  );

  return (
    <View style={styles.screen}>
      <SortableRows
        gap={calcHeight(12)}
        height={ROW_HEIGHT}
        items={selectedVesks}
        onReorder={playlist.move}
        renderRow={renderRow}
        style={styles.column}
        // The button on the header's edge hangs over the list.
        topSpace={calcHeight(40)}
      />
      <BottomController maxWidth={COLUMN}>
        {isRemoving ? <Removal playlist={playlist} /> : <Finish playlist={playlist} />}
      </BottomController>
    </View>
  );
}

type Parts = { playlist: ReturnType<typeof useOrganizePlaylist> };

function Finish({ playlist }: Parts) {
  const { t } = useTranslation();
  return (
    <>
      <SwitchWithText
        dataSet={watchInOrderToggleDataSet}
        isSelected={playlist.isLinear}
        label={t('createPlaylistStack.playlistSettings.settings.linearOrder')}
        onToggle={playlist.toggleLinear}
      />
      <ChipButton
        content={t(playlist.editMode ? 'common.Save' : 'common.Continue')}
        dataSet={organizePlaylistContinueButtonDataSet}
        disabled={playlist.selectedVesks.length === 0}
        onPress={playlist.finish}
      />
    </>
  );
}

function Removal({ playlist: { markedCount, areAllMarked, removeMarked } }: Parts) {
  const { t } = useTranslation();
  return (
    <>
      <View style={styles.marked}>
        {areAllMarked && (
          <Text numberOfLines={2} style={styles.note}>
            {t('createPlaylistStack.organizePlaylist.deletePlaylistNote')}
          </Text>
        )}
        <VeskCount color={tones.dangerGround} count={markedCount} isLine />
      </View>
      <ChipButton
        color={tones.danger}
        content={t(
          areAllMarked ? 'createPlaylistStack.organizePlaylist.deletePlaylist' : 'common.remove',
        )}
        disabled={markedCount === 0}
        onPress={removeMarked}
      />
    </>
  );
}

const COLUMN = 640;

interface SwitchWithTextProps {
  isSelected: boolean;
  onToggle: (isOn: boolean) => void;
  label: string;
  dataSet?: TouchableProps['dataSet'];
}

const SwitchWithText = ({ isSelected, onToggle, label, dataSet }: SwitchWithTextProps) => (
  <View style={styles.line}>
    <View dataSet={dataSet} testID={dataSet?.cy}>
      <Switch isOn={isSelected} onToggle={onToggle} label={label} />
    </View>
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  column: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: COLUMN,
    paddingHorizontal: calcWidth(22),
  },
  marked: { flexShrink: 1, gap: 4 },
  note: { color: tones.danger, fontSize: fontSizes.s12, lineHeight: 1.25 * fontSizes.s12 },
  line: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minHeight: calcHeight(43),
  },
  label: {
    flexShrink: 1,
    maxWidth: calcWidth(180),
    color: colors.darkGray2,
    fontSize: fontSizes.s16,
    lineHeight: 1.25 * fontSizes.s16,
  },
});
