import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';

/** An attribute has more values than the list of all attributes shows. */
export function ViewAllButton({ id, onPress }: { id: number; onPress: (id: number) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const press = () => {
    dispatch(log({ event: 'ViewAllButton.handleViewAll', data: { id } }));
    onPress(id);
  };
  return (
    <Touchable onPress={press} style={styles.button}>
      <Text style={styles.text}>{t('analytics.attributes.viewAll')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    justifyContent: 'center',
    minHeight: calcHeight(40),
    marginHorizontal: calcWidth(8),
    paddingHorizontal: calcWidth(8),
    borderRadius: radii.small,
  },
  text: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
  },
});
