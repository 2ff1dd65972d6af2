import ChevronRight from 'lucide-react-native/icons/chevron-right';
import X from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';

interface Props {
  id: number;
  title: string;
  isSelected?: boolean;
  /** Opens the attribute, or closes it; absent when it is the only one. */
  onPress?: () => void;
}

/** The name of an attribute above its values. */
export function SectionHeader({ id, title, isSelected = false, onPress }: Props) {
  const dispatch = useDispatch();
  const press = () => {
    dispatch(log({ event: 'SectionHeader.handleSelectSection', data: { id } }));
    onPress?.();
  };
  return (
    <View style={styles.header}>
      <Touchable
        aria-expanded={onPress && isSelected}
        disabled={!onPress}
        onPress={press}
        style={styles.button}
      >
        {isSelected && <X color={colors.primaryBlue} size={calcWidth(18)} strokeWidth={2.5} />}
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {onPress && !isSelected && (
          <Mirrored>
            <ChevronRight color={colors.primaryBlue} size={calcWidth(18)} strokeWidth={2.5} />
          </Mirrored>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    marginHorizontal: calcWidth(16),
    paddingTop: calcHeight(18),
    borderBottomWidth: 1,
    borderBottomColor: colors.overviewDivider,
    backgroundColor: colors.white,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 4,
    minHeight: calcHeight(34),
    borderRadius: radii.small,
  },
  title: { flexShrink: 1, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
});
