import Check from 'lucide-react-native/icons/check';
import Languages from 'lucide-react-native/icons/languages';
import { memo, useEffect, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { localeName } from '@/core/texts/localeName';
import type { ContentLocale } from '@/core/activity/appActivityRecords';
import { contentLocalesSelector } from '@/core/activity/appActivitySelectors';
import { loadContentLocales } from '@/core/activity/appActivitySlice';
import { LoadingFailed } from '@/shared/cards/grid/LoadingFailed';
import { Touchable } from '@/ui/buttons/Touchable';
import { BackButton } from '@/ui/headers/BackButton';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  onLocaleSelect: (locale: ContentLocale) => void;
  /** The one in use. */
  current?: string | null;
  /** Those that need not be made first. */
  ready?: readonly (string | null)[];
}

const NONE: readonly string[] = [];

/** All languages that subtitles can be had in. The owner closes it and orders them. */
export const LanguageSelectModal = memo(function LanguageSelectModal(props: Props) {
  const { isVisible, onClose } = props;
  const { t } = useTranslation();
  const dispatch = useDispatch();
  useEffect(() => {
    // Asks for nothing that is there already; after a failure it asks again.
    dispatch(loadContentLocales());
  }, [dispatch, isVisible]);
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('languageSelectModal.searchPlaceholder')}
      onBackButtonPress={onClose}
      style={styles.modal}
    >
      <Picker {...props} />
    </Modal>
  );
});

function Picker({ onClose, onLocaleSelect, current, ready = NONE }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const locales = useSelector(contentLocalesSelector);
  const [searched, setSearched] = useState('');
  const [isFocused, setIsFocused] = useState(false);

  // The names come from the server's texts.
  const languages = useMemo(
    () =>
      (locales ?? [])
        .map(entry => ({
          ...entry,
          label: t(localeName(entry.locale)),
          isReady: ready.includes(entry.locale),
        }))
        .sort((one, other) => Number(other.isReady) - Number(one.isReady)),
    [locales, ready, t],
  );
  const found = languages.filter(({ label }) =>
    label.toLowerCase().includes(searched.toLowerCase()),
  );
  return (
    <View style={[styles.page, { paddingTop: insets.top + calcHeight(12) }]}>
      <View style={styles.column}>
        <View style={styles.header}>
          <BackButton onPress={onClose} />
          <Input
            accessibilityLabel={t('languageSelectModal.searchPlaceholder')}
            placeholder={t('languageSelectModal.searchPlaceholder')}
            placeholderTextColor={tones.secondaryText}
            value={searched}
            onChangeText={setSearched}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            autoCorrect={false}
            style={[styles.search, isFocused && styles.focused]}
          />
        </View>
        <View style={styles.notice}>
          <Languages size={22} strokeWidth={1.75} color={colors.orangeChoose} />
          <Text style={styles.noticeText}>
            <Text style={styles.bold}>FYI </Text>
            {t('languageSelectModal.googleTranslate')}
          </Text>
        </View>
        <FlatList
          data={found}
          keyExtractor={({ locale }) => locale}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={
            !locales ? (
              <ActivityIndicator
                accessibilityLabel={t('buttons.loading')}
                color={colors.primaryBlue}
                size="large"
                style={styles.loading}
              />
            ) : locales.length === 0 ? (
              <LoadingFailed onRetry={() => dispatch(loadContentLocales())} />
            ) : undefined
          }
          renderItem={({ item }) => (
            <Touchable
              aria-current={item.locale === current}
              onPress={() => onLocaleSelect({ locale: item.locale })}
              style={styles.language}
            >
              <Text style={[styles.label, item.isReady && styles.ready]}>{item.label}</Text>
              {item.locale === current && <Check size={18} color={colors.primaryBlue} />}
            </Touchable>
          )}
          contentContainerStyle={{ paddingBottom: insets.bottom + calcHeight(16) }}
          style={styles.list}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  modal: { margin: 0 },
  loading: { marginTop: calcHeight(40) },
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.white },
  column: { flex: 1, width: '100%', maxWidth: 560 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    paddingHorizontal: calcWidth(16),
  },
  search: {
    flex: 1,
    height: 46,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
    color: colors.text,
    fontFamily: fontFamilies.Arimo,
    fontSize: fontSizes.s16,
  },
  focused: { borderColor: colors.primaryBlue },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: calcHeight(20),
    marginHorizontal: calcWidth(16),
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.orangeChoose,
    borderRadius: 10,
  },
  noticeText: { flex: 1, color: colors.text, fontSize: fontSizes.s14, lineHeight: 20 },
  bold: { fontFamily: fontFamilies.GilroyBold },
  list: { flex: 1, marginTop: calcHeight(12) },
  language: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: calcHeight(14),
  },
  ready: { fontFamily: fontFamilies.GilroyBold },
  label: { color: colors.text, fontSize: fontSizes.s16 },
});
