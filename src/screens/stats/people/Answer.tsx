import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/modal/Modal';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii } from '@/ui/theme/theme';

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
        <LinkButton
          fontSize={fontSizes.s14}
          label={t('analytics.answered.more')}
          onPress={expand}
          style={styles.more}
        />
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

interface Props {
  isVisible: boolean;
  image: string;
  onClose: () => void;
}

/** The picture that someone answered with, whole. */
function ImageModal({ isVisible, image, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <Modal
      accessibilityLabel={t('analytics.answered.image')}
      backdropOpacity={0.85}
      isVisible={isVisible}
      onBackdropPress={onClose}
      style={styles.screen}
    >
      <View style={styles.imageModalImage}>
        <Picture fit="contain" uri={image} />
      </View>
      <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} style={styles.close} />
    </Modal>
  );
}

const styles = StyleSheet.create({
  answer: { alignSelf: 'stretch', alignItems: 'flex-start', gap: 4, marginTop: 2 },
  whole: { maxWidth: '100%' },
  text: { fontSize: fontSizes.s15 },
  more: { padding: 0 },
  image: {
    alignSelf: 'stretch',
    height: calcHeight(180),
    borderRadius: radii.small,
    overflow: 'hidden',
    backgroundColor: colors.lightGray7,
  },
  screen: { justifyContent: 'center' },
  imageModalImage: { width: '100%', height: '85%' },
  close: { position: 'absolute', top: calcHeight(32), end: calcWidth(22) },
});
