import { memo, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { VeskShare } from '@/data/content/records/playlistRecords';
import { inBrowser, isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { createShadow } from '@/ui/shadow/createShadow';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { CustomText } from '@/ui/widgets/CustomText';
import { CoverPicture } from '@/shared/cards/card/CoverPicture';

interface Props {
  veskShare: VeskShare;
  /** Position in the list, from 0. */
  index: number;
  onPress: (veskShare: VeskShare) => void;
}

/** One vesk to start from. */
export const ExploreVeskItem = memo(function ExploreVeskItem({ veskShare, index, onPress }: Props) {
  const dispatch = useDispatch();
  const [isHovered, setHovered] = useState(false);
  const isNarrow = useContentWidth() < 560;
  const { subject, cover_url } = veskShare;
  const press = () => {
    dispatch(trackEvent({ event: 'view-inspiration-vesk' }));
    onPress(veskShare);
  };
  return (
    <Touchable
      accessibilityLabel={subject}
      dataSet={{ 'intercom-target': `vesk-${index}` }}
      onHoverIn={() => setHovered(true)}
      onHoverOut={() => setHovered(false)}
      onPress={press}
      style={styles.tile}
    >
      <View style={styles.cover}>
        <View style={[styles.picture, isHovered && styles.enlarged]}>
          {!!cover_url && <CoverPicture uri={cover_url} />}
        </View>
      </View>
      <CustomText
        numberOfLines={2}
        style={[styles.subject, isWeb && isNarrow && styles.smallSubject]}
      >
        {subject}
      </CustomText>
    </Touchable>
  );
});

const LINE = isWeb ? 20 : calcHeight(14);

const styles = StyleSheet.create({
  tile: { borderRadius: 12 },
  cover: {
    aspectRatio: 109 / 154,
    borderRadius: 12,
    backgroundColor: colors.lightBlue,
    overflow: 'hidden',
    ...(isWeb && createShadow({ distance: 8, offset: [0, 3], color: colors.transparentBlack })),
  },
  picture: {
    ...StyleSheet.absoluteFill,
    ...(inBrowser &&
      ({ transitionProperty: 'transform', transitionDuration: '300ms' } as ViewStyle)),
  },
  enlarged: { transform: [{ scale: 1.04 }] },
  // Rows stay even, whatever a name needs.
  subject: {
    height: 2 * LINE,
    marginTop: calcHeight(6),
    marginHorizontal: 2,
    fontFamily: fontFamilies.ArimoBold,
    fontSize: isWeb ? fontSizes.s15 : fontSizes.s11,
    lineHeight: LINE,
  },
  smallSubject: { fontSize: fontSizes.s12, lineHeight: 16, height: 32 },
});
