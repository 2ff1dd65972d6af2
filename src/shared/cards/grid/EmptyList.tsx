import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import { Button1 } from '@/ui/buttons/Button1';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { EmptyListIcon } from './EmptyListIcon';

interface Props {
  message?: string;
  /** A search without a match: always says so, and offers nothing to create. */
  isSearch?: boolean;
  createMessage?: string;
  onCreate?: () => void;
}

/** Says why there is nothing to see and, to those who may, offers to begin. */
export function EmptyList({ message, isSearch = false, createMessage, onCreate }: Props) {
  const { t } = useTranslation();
  const isCreator = useSelector(isContentCreatorSelector);
  return (
    <View style={styles.box}>
      <EmptyListIcon color={colors.lightblue4} width={calcWidth(100)} height={calcWidth(100)} />
      <Text style={styles.message}>{isSearch ? t('homeScreen.emptySearchList') : message}</Text>
      {!isSearch && isCreator && onCreate && (
        <Button1 onPress={onCreate} style={styles.button}>
          {createMessage}
        </Button1>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: '80%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(24),
  },
  message: {
    maxWidth: 420,
    marginTop: calcHeight(30),
    color: colors.darkGray2,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s17,
    textAlign: 'center',
  },
  button: { marginTop: calcHeight(30) },
});
