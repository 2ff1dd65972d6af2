import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Globe from 'lucide-react-native/icons/globe';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { deleteMyUser } from '@/data/accounts/auth/authSlice';
import { languages } from '@/core/texts/languages';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';

/** At the foot of the profile: the language of the app, and the end of the account. */
export function AccountActions() {
  const { t, i18n } = useTranslation();
  const dispatch = useDispatch();
  const [isAsking, setIsAsking] = useState(false);
  const language = languages.find(({ code }) => code === i18n.language)?.ownName;
  const stay = () => setIsAsking(false);

  return (
    <View style={styles.line}>
      <Touchable
        accessibilityLabel={[t('buttons.language'), language].filter(Boolean).join(': ')}
        hitSlop={10}
        onPress={() =>
          dispatch(showBottomPanel({ componentName: EBottomPanelComponentName.LanguageSelectMenu }))
        }
        style={styles.language}
      >
        <Globe color={colors.primaryBlue} size={calcWidth(14)} />
        {!!language && <Text style={styles.text}>{language}</Text>}
        <ChevronDown color={colors.primaryBlue} size={calcWidth(14)} />
      </Touchable>
      <Touchable hitSlop={10} onPress={() => setIsAsking(true)} style={styles.delete}>
        <Text numberOfLines={1} style={styles.text}>
          {t('drawerNavigator.deleteMyUser')}
        </Text>
      </Touchable>
      <BlueAndRedButtonsModal
        isVisible={isAsking}
        title={t('drawerNavigator.deleteUserModal.title')}
        description={t('drawerNavigator.deleteUserModal.description')}
        onClose={stay}
        leftButtonLabel={t('common.cancel')}
        rightButtonLabel={t('common.Delete')}
        onRightButtonClick={() => dispatch(deleteMyUser())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 'auto',
    paddingTop: 8,
  },
  language: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  delete: { flexShrink: 1 },
  text: { color: colors.primaryBlue, fontSize: fontSizes.s13 },
});
