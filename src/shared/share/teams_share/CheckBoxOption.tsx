import Check from 'lucide-react-native/icons/check';
import MailCheck from 'lucide-react-native/icons/mail-check';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import type { TeamsUser } from '@/data/sharing/teamsApi';

interface Props {
  user: TeamsUser;
  isSelect: boolean;
  onToggle: () => void;
}

export const CheckBoxOption = memo(function CheckBoxOption({ user, isSelect, onToggle }: Props) {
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
});

const BOX = calcWidth(25);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 48, paddingHorizontal: 16 },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.gray20,
    borderRadius: 6,
  },
  checked: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  name: { flex: 1, fontSize: fontSizes.s15 },
});
