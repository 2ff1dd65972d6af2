import Globe from 'lucide-react-native/icons/globe';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { languages } from '@/core/texts/languages';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

/** Opens the menu of languages. */
export function LanguageButton() {
  const { t, i18n } = useTranslation();
  const dispatch = useDispatch();
  const current = languages.find(({ code }) => code === i18n.language);
  const componentName = EBottomPanelComponentName.LanguageSelectMenu;
  return (
    <Touchable
      accessibilityLabel={[t('buttons.language'), current?.ownName].filter(Boolean).join(': ')}
      hitSlop={8}
      onPress={() => dispatch(showBottomPanel({ componentName }))}
      style={styles.button}
    >
      <Globe size={18} strokeWidth={1.75} color={colors.text} />
      <Text style={styles.name}>{current?.ownName}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: colors.white,
  },
  name: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s14 },
});
