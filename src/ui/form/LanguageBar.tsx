import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useDispatch } from 'react-redux';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

/** The current language; opens the choice of another. */
export function LanguageBar() {
  const { t, i18n } = useTranslation();
  const dispatch = useDispatch();
  const openMenu = () =>
    dispatch(showBottomPanel({ componentName: EBottomPanelComponentName.LanguageSelectMenu }));

  return (
    <Touchable
      accessibilityLabel={`${t('buttons.language')} (${i18n.language})`}
      onPress={openMenu}
      style={styles.button}
    >
      <Text style={styles.code}>{i18n.language.toUpperCase()}</Text>
      <Svg width={6} height={4} viewBox="0 0 6 4">
        <Path d="M0 0h6L3 4z" fill={tones.secondaryText} />
      </Svg>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: 7,
    minWidth: calcHeight(28),
    height: calcHeight(28),
    marginHorizontal: calcWidth(21),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
  code: { color: tones.secondaryText, fontSize: fontSizes.s10 },
});
