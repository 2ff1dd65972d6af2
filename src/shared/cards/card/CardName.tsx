import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcFontSize, calcWidth } from '@/ui/scaling/scaling';
import { fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';

/** Two lines at most, so that all cards of a row end alike; screen readers get the whole name. */
export const CardName = memo(function CardName({ name }: { name: string }) {
  return (
    <CustomText numberOfLines={2} style={styles.name}>
      {name}
    </CustomText>
  );
});

const styles = StyleSheet.create({
  name: {
    marginTop: calcWidth(isWeb ? 8 : 6),
    marginHorizontal: calcWidth(4),
    fontFamily: fontFamilies.ArimoBold,
    fontSize: isWeb ? fontSizes.s14 : fontSizes.s12,
    lineHeight: calcFontSize(isWeb ? 18 : 15),
  },
});
