import Search from 'lucide-react-native/icons/search';
import { memo, useId, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, StyleSheet, View, type TextInputKeyPressEvent } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { listCountries, searchCountries, type Country } from './countries';
import { Flag } from './Flag';

interface Props {
  selected?: string;
  /** Typing starts at once, and shows what Enter would choose. Else the keyboard waits for a tap. */
  isByKeyboard: boolean;
  onChoose: (country: Country) => void;
  onClose: () => void;
}

const ROW_HEIGHT = 48;

/** All countries under a search field, from which the arrow keys and Enter choose as well. */
export function CountryList({ selected, isByKeyboard, onChoose, onClose }: Props) {
  const { t, i18n } = useTranslation();
  const listId = useId();
  const list = useRef<FlatList<Country>>(null);
  const [text, setText] = useState('');
  const [active, setActive] = useState(0);
  const [isFocused, setIsFocused] = useState(false);
  const countries = useMemo(() => {
    const all = listCountries(i18n.language);
    // Whoever opens the list sees where it stands, without scrolling.
    return [...all.filter(isSelected), ...all.filter(country => !isSelected(country))];
    function isSelected({ code }: Country) {
      return code === selected;
    }
  }, [i18n.language, selected]);
  const found = useMemo(() => searchCountries(countries, text), [countries, text]);

  const search = (wanted: string) => {
    setText(wanted);
    setActive(0);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const pressKey = (event: TextInputKeyPressEvent) => {
    const { key } = event.nativeEvent;
    // Text fields keep their keys from the dialog around them.
    if (key === 'Escape') onClose();
    const step = { ArrowDown: 1, ArrowUp: -1 }[key];
    if (!step || found.length === 0) return;
    event.preventDefault();
    const next = (active + step + found.length) % found.length;
    setActive(next);
    list.current?.scrollToIndex({ index: next, viewPosition: 0.5, animated: false });
  };

  const optionId = (index: number) => `${listId}${index}`;

  return (
    <>
      <View style={[styles.search, isFocused && styles.focused]}>
        <Search size={20} color={tones.secondaryText} />
        <Input
          autoFocus={isByKeyboard}
          role="combobox"
          accessibilityLabel={t('phoneInput.search')}
          aria-expanded
          aria-controls={listId}
          aria-activedescendant={found.length > 0 ? optionId(active) : undefined}
          value={text}
          onChangeText={search}
          onKeyPress={pressKey}
          onSubmitEditing={() => found[active] && onChoose(found[active])}
          submitBehavior="submit"
          placeholder={t('phoneInput.search')}
          placeholderTextColor={tones.secondaryText}
          autoComplete="off"
          autoCorrect={false}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={styles.input}
        />
      </View>
      <FlatList
        ref={list}
        id={listId}
        // Browsers know this role, the framework's types don't.
        role={'listbox' as 'list'}
        data={found}
        extraData={active}
        keyExtractor={({ code }) => code}
        getItemLayout={(_, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
        initialNumToRender={14}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <CountryRow
            id={optionId(index)}
            country={item}
            isSelected={item.code === selected}
            isActive={isByKeyboard && index === active}
            onPress={onChoose}
          />
        )}
        ListEmptyComponent={<Text style={styles.none}>{t('common.noResultsFound')}</Text>}
      />
    </>
  );
}

interface RowProps {
  id: string;
  country: Country;
  isSelected: boolean;
  /** The one that Enter would choose. */
  isActive: boolean;
  onPress: (country: Country) => void;
}

const CountryRow = memo(function CountryRow({
  id,
  country,
  isSelected,
  isActive,
  onPress,
}: RowProps) {
  return (
    <Touchable
      id={id}
      role="option"
      aria-selected={isSelected}
      tabIndex={-1}
      onPress={() => onPress(country)}
      style={[styles.row, isActive && styles.active]}
    >
      <Flag country={country.code} size={22} />
      <Text numberOfLines={1} style={[styles.name, isSelected && styles.selected]}>
        {country.name}
      </Text>
      <Text style={styles.dialCode}>{country.dialCode}</Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.lightGray3,
    borderRadius: radii.pill,
    backgroundColor: colors.lightGray3,
  },
  list: { paddingBottom: 8 },
  focused: { borderColor: colors.primaryBlue },
  input: { flex: 1, minWidth: 0, height: '100%' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: ROW_HEIGHT,
    marginHorizontal: 8,
    paddingHorizontal: 16,
    borderRadius: radii.small,
  },
  active: { backgroundColor: colors.lightBlue },
  name: { flex: 1, fontSize: fontSizes.s16 },
  selected: { color: colors.primaryBlue, fontFamily: fontFamilies.GilroyMedium },
  dialCode: { color: tones.secondaryText, fontSize: fontSizes.s15, writingDirection: 'ltr' },
  none: { padding: 32, color: tones.secondaryText, fontSize: fontSizes.s16, textAlign: 'center' },
});
