import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { Modal } from '@/ui/modal/Modal';
import { Sheet } from '@/ui/sheet/Sheet';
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

export function CountryPicker({ isVisible, onHidden, ...list }: Props) {
  const { t } = useTranslation();
  const { width, height } = useWindowDimensions();
  const label = t('phoneInput.chooseCountry');
  const modal = { isVisible, onModalHide: onHidden };

  if (!isWeb || width < SHEET_BELOW) {
    const size = { height: 0.85 * height, maxHeight: 0.85 * height };
    return (
      <Sheet {...modal} label={label} onClose={list.onClose} style={size}>
        <CountryList {...list} isByKeyboard={false} />
      </Sheet>
    );
  }
  return (
    <Modal
      {...modal}
      accessibilityLabel={label}
      animationIn="zoomIn"
      onBackdropPress={list.onClose}
      style={styles.inMiddle}
    >
      <View style={[styles.card, { height: Math.min(height - 48, 560) }]}>
        <CountryList {...list} isByKeyboard />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  inMiddle: { alignItems: 'center' },
  card: {
    width: 400,
    paddingTop: 16,
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
});
