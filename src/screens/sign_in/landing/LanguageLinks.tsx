import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '@/core/texts/useI18n';
import { APP_LANGUAGES } from '@/core/texts/languages';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

/** Every language in its own name: whoever needs another one can't read this one. */
export function LanguageLinks() {
  const { t } = useTranslation();
  const { i18n, changeLanguage } = useI18n();

  return (
    <View role="group" accessibilityLabel={t('buttons.language')} style={styles.links}>
      {APP_LANGUAGES.map(({ lang, title }) => {
        const isCurrent = lang === i18n.language;
        return (
          <Touchable
            key={lang}
            aria-current={isCurrent}
            hitSlop={6}
            onPress={() => changeLanguage(lang)}
            style={styles.link}
          >
            <Text style={[styles.name, isCurrent && styles.current]}>{title}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  link: { paddingHorizontal: 6, paddingVertical: 5, borderRadius: 8 },
  name: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  current: { color: colors.text, fontFamily: fontFamilies.GilroyMedium },
});
