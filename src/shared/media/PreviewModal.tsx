import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Button } from '@/ui/buttons/Button';
import { Modal } from '@/ui/modal/Modal';
import { Picture } from '@/ui/picture/Picture';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { colors } from '@/ui/theme/theme';
import { PlayerNotice } from './players/PlayerNotice';

const chooseCoverDataSet = { cy: 'choose-cover-button' };

interface Props {
  isVisible: boolean;
  /** Back to the choice. */
  onClose: () => void;
  onChoose: () => void;
  source?: string;
}

/** Shows a picture before it is taken. */
export function PreviewModal({ isVisible, onClose, onChoose, source }: Props) {
  const { t } = useTranslation();
  const [broken, setBroken] = useState<string>();
  const isBroken = source !== undefined && broken === source;
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('common.previewCover')}
      animationIn="fadeIn"
      backdropOpacity={0.6}
      onBackButtonPress={onClose}
      style={styles.screen}
    >
      <View style={styles.picture}>
        {!!source && !isBroken && <Picture uri={source} onError={() => setBroken(source)} />}
        {isBroken && <PlayerNotice>{t('stockPhotos.pictureFailed')}</PlayerNotice>}
        <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} style={styles.close} />
      </View>
      <Button
        isBoldText
        dataSet={chooseCoverDataSet}
        disabled={isBroken}
        fill={colors.primaryBlue}
        height={44}
        onPress={onChoose}
        style={styles.choose}
        text={t('common.previewCover')}
        textColor={colors.white}
      />
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', gap: calcHeight(24), padding: 16 },
  picture: {
    flexShrink: 1,
    width: calcWidth(330),
    maxWidth: '100%',
    height: calcHeight(482),
    borderRadius: 12,
    backgroundColor: colors.lightGray7,
    overflow: 'hidden',
    ...shadows.floating,
  },
  close: { position: 'absolute', top: calcHeight(12), end: calcWidth(12) },
  choose: { width: calcWidth(325) },
});
