import type { Action } from '@reduxjs/toolkit';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { endToast } from './toastList';

/** Of a toast that offers something. */
export function OpenButton({ open }: { open: Action }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const take = () => {
    dispatch(open);
    endToast(open);
  };
  return (
    <Touchable isSingle onPress={take} style={styles.button}>
      <Text style={styles.text}>{t('buttons.open')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'center', marginBottom: -8, paddingVertical: 8, paddingHorizontal: 20 },
  text: { color: colors.white, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
});
