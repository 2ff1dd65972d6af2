import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { Modal } from '@/ui/modal/Modal';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import { shadows } from '@/ui/shadow/createShadow';
import { colors, radii } from '@/ui/theme/theme';
import type { Country } from './countries';
import { CountryList } from './CountryList';

interface Props {
  isVisible: boolean;
  selected?: string;
  onChoose: (country: Country) => void;
  onClose: () => void;
  onHidden: () => void;
}

/** Below this window width the web app shows the countries as phones do: in a sheet. */
const SHEET_BELOW = 600;

export function CountryPicker({ isVisible, selected, onChoose, onClose, onHidden }: Props) {
  const { t } = useTranslation();
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const isSheet = !isWeb || width < SHEET_BELOW;

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('phoneInput.chooseCountry')}
      animationIn={isSheet ? 'slideInUp' : 'zoomIn'}
      animationOut={isSheet ? 'slideOutDown' : 'zoomOut'}
      swipeDirection={isSheet ? 'down' : undefined}
      onSwipeComplete={onClose}
      onBackdropPress={onClose}
      onModalHide={onHidden}
      style={isSheet ? styles.atBottom : styles.inMiddle}
    >
      <View
        style={
          isSheet
            ? [styles.sheet, { height: height * 0.85, paddingBottom: bottom }]
            : [styles.card, { height: Math.min(height - 48, 560) }]
        }
      >
        {isSheet && (
          <ModalSwipeArea style={styles.grip}>
            <View style={styles.handle} />
          </ModalSwipeArea>
        )}
        <CountryList
          selected={selected}
          isByKeyboard={!isSheet}
          onChoose={onChoose}
          onClose={onClose}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  atBottom: { justifyContent: 'flex-end' },
  inMiddle: { alignItems: 'center' },
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
  },
  card: {
    width: 400,
    paddingTop: 16,
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  grip: { alignItems: 'center', paddingVertical: 12 },
  handle: { width: 46, height: 4, borderRadius: 2, backgroundColor: colors.gray7 },
});
