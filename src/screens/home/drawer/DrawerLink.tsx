import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DataSet } from '../../../../types/data_set';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  icon: ReactNode;
  /** Above the title. */
  caption?: string;
  title?: string;
  /** Below the title. */
  details?: string | null;
  onPress: () => void;
  dataSet: DataSet;
}

/** An entry at the foot of the side menu that opens a panel over it. */
export function DrawerLink({ icon, caption, title, details, onPress, dataSet }: Props) {
  return (
    <Touchable aria-haspopup="dialog" dataSet={dataSet} onPress={onPress} style={styles.link}>
      <View aria-hidden style={styles.icon}>
        {icon}
      </View>
      <View style={styles.texts}>
        {!!caption && (
          <Text numberOfLines={1} style={styles.details}>
            {caption}
          </Text>
        )}
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {!!details && (
          <Text numberOfLines={1} style={styles.details}>
            {details}
          </Text>
        )}
      </View>
      <ChevronRightIcon width={calcWidth(15)} height={calcWidth(15)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    minHeight: calcWidth(64),
    paddingHorizontal: calcWidth(12),
    borderRadius: 12,
  },
  icon: { width: calcWidth(32), alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s14 },
  details: { color: colors.gray19, fontFamily: fontFamilies.Arimo, fontSize: fontSizes.s12 },
});
