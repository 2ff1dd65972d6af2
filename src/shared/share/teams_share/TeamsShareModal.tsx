import Check from 'lucide-react-native/icons/check';
import MailCheck from 'lucide-react-native/icons/mail-check';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import type { TeamsUser } from '@/data/sharing/teamsApi';
import { Touchable } from '@/ui/buttons/Touchable';
import { GenericModal } from '@/ui/dialogs/GenericModal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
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

interface Props {
  user: TeamsUser;
  isSelect: boolean;
  onToggle: () => void;
}

function CheckBoxOption({ user, isSelect, onToggle }: Props) {
  const { t } = useTranslation();
  const isKnown = user.is_already_shared;
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={isKnown ? `${user.name}, ${t('share.alreadyShared')}` : user.name}
      aria-checked={isSelect}
      onPress={onToggle}
      style={styles.row}
    >
      <View style={[styles.box, isSelect && styles.checked]}>
        {isSelect && <Check size={calcWidth(16)} color={colors.white} strokeWidth={3} />}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {user.name}
      </Text>
      {isKnown && <MailCheck size={calcWidth(20)} color={colors.primaryBlue} />}
    </Touchable>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingHorizontal: 16 },
  box: {
    width: calcWidth(25),
    height: calcWidth(25),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.gray20,
    borderRadius: 6,
  },
  checked: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  name: { flex: 1, fontSize: fontSizes.s15 },
});
