import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { ImageModal } from './ImageModal';

const MAX_SHORT_LENGTH = 100;

/** What someone answered: one line, until the reader wants all of it. */
export function Answer({ answer, url }: { answer: string; url?: string }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [isExpanded, setIsExpanded] = useState(false);
  const [isImageOpen, setIsImageOpen] = useState(false);
  const isCut = !isExpanded && (answer.length > MAX_SHORT_LENGTH || answer.split('\n').length > 2);
  const expand = () => {
    dispatch(log({ event: 'Answer.handelMoreButtonPress', data: { length: answer.length } }));
    setIsExpanded(true);
  };
  if (!answer && !url) return null;
  return (
    <View style={styles.answer}>
      {!!answer && (
        <Pressable
          accessible={false}
          disabled={!isCut}
          onPress={expand}
          style={styles.whole}
          tabIndex={-1}
        >
          <Text numberOfLines={isExpanded ? undefined : 1} style={styles.text}>
            {answer}
          </Text>
        </Pressable>
      )}
      {isCut && (
        <Touchable onPress={expand} style={styles.more}>
          <Text style={styles.link}>{t('analytics.answered.more')}</Text>
        </Touchable>
      )}
      {url && (
        <>
          <Touchable
            accessibilityLabel={t('analytics.answered.openImage')}
            onPress={() => setIsImageOpen(true)}
            style={styles.image}
          >
            <Picture uri={url} />
          </Touchable>
          <ImageModal image={url} isVisible={isImageOpen} onClose={() => setIsImageOpen(false)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  answer: { alignSelf: 'stretch', alignItems: 'flex-start', gap: 4, marginTop: 2 },
  whole: { maxWidth: '100%' },
  text: { fontSize: fontSizes.s15 },
  more: { borderRadius: radii.small },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
  image: {
    alignSelf: 'stretch',
    height: calcHeight(180),
    borderRadius: radii.small,
    overflow: 'hidden',
    backgroundColor: colors.lightGray7,
  },
});
