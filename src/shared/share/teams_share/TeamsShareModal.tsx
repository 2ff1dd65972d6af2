import { useTranslation } from 'react-i18next';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { CheckBoxOption } from './CheckBoxOption';
import { useTeamsShare, type TeamsShareModalProps } from './useTeamsShare';

/** Sends the item to chosen people of the organization's Teams workspace. */
export function TeamsShareModal(props: TeamsShareModalProps) {
  const { t } = useTranslation();
  const { displayedUsers, chosen, isLoading, ...share } = useTeamsShare(props);
  return (
    <GenericModal
      isVisible
      header={t('share.shareWithTeams')}
      confirmButton={{
        content: t('common.share'),
        onPress: share.share,
        disabled: isLoading || chosen.size === 0,
      }}
      cancelButton={{ content: t('common.cancel'), onPress: props.closeModal, disabled: isLoading }}
    >
      <View style={styles.bar}>
        <Text style={styles.label}>{t('share.users')}</Text>
        <Input
          accessibilityLabel={t('common.search')}
          placeholder={t('common.search')}
          placeholderTextColor={tones.secondaryText}
          value={share.searchString}
          onChangeText={share.setSearchString}
          style={styles.search}
        />
      </View>
      <View style={styles.list}>
        {isLoading ? (
          <ActivityIndicator color={colors.primaryBlue} size="large" style={styles.loader} />
        ) : (
          <FlatList
            bounces={false}
            data={displayedUsers}
            extraData={chosen}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="handled"
            ListEmptyComponent={<Text style={styles.empty}>{t('share.noTeamsUsers')}</Text>}
            renderItem={({ item }) => (
              <CheckBoxOption
                user={item}
                isSelect={chosen.has(item.id)}
                onToggle={() => share.toggle(item.id)}
              />
            )}
          />
        )}
      </View>
    </GenericModal>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  label: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  search: {
    flex: 1,
    minWidth: 0,
    height: 42,
    paddingHorizontal: calcWidth(16),
    borderRadius: radii.pill,
    backgroundColor: colors.white,
    fontSize: fontSizes.s15,
  },
  list: { height: calcHeight(260), backgroundColor: colors.white },
  loader: { flex: 1 },
  empty: { padding: 32, color: tones.secondaryText, textAlign: 'center' },
});
