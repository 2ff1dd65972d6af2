import { useIsFocused } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import Sortable, { type DropIndicatorComponentProps } from 'react-native-sortables';
import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { ChipButton } from '@/ui/buttons/ChipButton';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useFirstOf } from '@/ui/lazy/useFirstOf';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { BottomController } from '../add_vesks/BottomController';
import { VeskCount } from '../add_vesks/VeskCount';
import { HeaderTitle } from './HeaderTitle';
import { OrganizeVeskItem } from './OrganizeVeskItem';
import { SwitchWithText } from './SwitchWithText';
import { useOrganizePlaylist } from './useOrganizePlaylist';

export const watchInOrderToggleDataSet = { cy: 'watch-in-order-toggle' };
export const organizePlaylistContinueButtonDataSet = {
  cy: 'continue-from-organize-playlist-button',
};

interface Props {
  navigation: VeskScreenNavigation;
}

const keyOf = ({ id }: SelectedVeskEntry) => String(id);

/** Puts the vesks of a playlist in order, and takes some out again. */
export function OrganizePlaylist({ navigation }: Props) {
  const { t } = useTranslation();
  const isFocused = useIsFocused();
  const scroll = useAnimatedRef<Animated.ScrollView>();
  const playlist = useOrganizePlaylist(navigation);
  const { selectedVesks, editMode, isRemoving, move, toggleRemoving } = playlist;
  const shownVesks = useFirstOf(selectedVesks);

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

  const renderItem = useCallback(
    ({ item }: { item: SelectedVeskEntry }) => (
      <OrganizeVeskItem item={item} isDeleteVeskMode={isRemoving} onMove={move} />
    ),
    [isRemoving, move],
  );

  return (
    <View style={styles.screen}>
      <Animated.ScrollView
        ref={scroll}
        bounces={false}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
      >
        <View style={styles.column}>
          <Sortable.Grid
            columns={1}
            customHandle
            activeItemScale={1}
            data={shownVesks}
            dragActivationDelay={10}
            DropIndicatorComponent={DropLine}
            inactiveItemOpacity={1}
            keyExtractor={keyOf}
            onDragEnd={({ data, fromIndex, toIndex }) => {
              if (fromIndex === toIndex) return;
              playlist.reorder([...data, ...selectedVesks.slice(data.length)]);
            }}
            overDrag="vertical"
            overflow="visible"
            renderItem={renderItem}
            rowGap={calcHeight(12)}
            scrollableRef={scroll}
            showDropIndicator
            sortEnabled={!isRemoving}
          />
        </View>
      </Animated.ScrollView>
      <BottomController>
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

/** Where the dragged vesk would come to stand. */
const DropLine = ({ style }: DropIndicatorComponentProps) => (
  <Animated.View style={[style, styles.place]}>
    <View style={styles.line} />
  </Animated.View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  // The button on the header's edge hangs over the list.
  content: { alignItems: 'center', paddingTop: calcHeight(40), paddingBottom: calcHeight(24) },
  column: { width: '100%', maxWidth: 640, paddingHorizontal: calcWidth(22) },
  marked: { flexShrink: 1, gap: 4 },
  note: { color: tones.danger, fontSize: fontSizes.s12, lineHeight: 1.25 * fontSizes.s12 },
  place: {
    justifyContent: 'center',
    paddingHorizontal: 30,
    borderWidth: 0,
    backgroundColor: 'transparent',
  },
  line: { height: 1, backgroundColor: colors.primaryBlue },
});
