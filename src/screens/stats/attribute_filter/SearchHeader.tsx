import X from 'lucide-react-native/icons/x';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { searchValueSelector } from '@/data/stats/attributes/attributesSelectors';
import { getSearchList, setFilterSearchValue } from '@/data/stats/attributes/attributesSlice';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth, keyboardDismiss } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, radii, tones } from '@/ui/theme/theme';

/** The field in which values of an attribute are searched. */
export function SearchHeader({ attributeId, onDone }: { attributeId: number; onDone: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const text = useSelector(searchValueSelector);

  const change = (value: string) => {
    const data = { attributeId, length: value.length };
    dispatch(log({ event: 'FilterPanelHeader.handleChangeSearchValue', data }));
    dispatch(setFilterSearchValue(value));
    dispatch(getSearchList({ attributeId, reset: true, withDebounce: true }));
  };
  const clear = () => {
    dispatch(log({ event: 'FilterPanelHeader.handleClearInput', data: { attributeId } }));
    dispatch(setFilterSearchValue(''));
    dispatch(getSearchList({ attributeId, reset: true }));
  };
  const finish = () => {
    keyboardDismiss();
    onDone();
  };
  return (
    <View accessibilityRole="search" style={styles.header}>
      <View style={styles.field}>
        <Input
          autoFocus
          accessibilityLabel={t('analytics.attributes.filterPanel.search')}
          autoCorrect={false}
          onChangeText={change}
          placeholder={t('analytics.attributes.filterPanel.search')}
          placeholderTextColor={colors.lightGray8}
          style={styles.input}
          value={text}
        />
        {!!text && (
          <Touchable
            accessibilityLabel={t('analytics.attributes.filterPanel.clear')}
            onPress={clear}
          >
            <X color={colors.primaryBlue} size={calcWidth(18)} />
          </Touchable>
        )}
      </View>
      <LinkButton label={t('analytics.attributes.filterPanel.done')} onPress={finish} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(8),
    paddingVertical: calcHeight(12),
    paddingStart: calcWidth(25),
    paddingEnd: calcWidth(17),
  },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: calcHeight(42),
    paddingHorizontal: calcWidth(16),
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
  },
  input: { flex: 1, minWidth: 0 },
});
