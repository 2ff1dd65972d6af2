import Camera from 'lucide-react-native/icons/camera';
import Images from 'lucide-react-native/icons/images';
import ScanSearch from 'lucide-react-native/icons/scan-search';
import X from 'lucide-react-native/icons/x';
import { memo, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { ChevronRightIcon } from './ChevronRightIcon';
import { RoundButton } from './RoundButton';
import type { TouchableProps } from './Touchable';

/** The drawings a `CircleButton` can show. */
export const EButtonIcon = {
  CLOSE: 0,
  CAMERA: 1,
  SERACH_ONLINE: 2,
  GALLERY: 3,
  ARROW: 4,
} as const;

export type EButtonIcon = (typeof EButtonIcon)[keyof typeof EButtonIcon];

interface Props extends Pick<TouchableProps, 'onPress' | 'dataSet' | 'accessibilityLabel'> {
  icon: EButtonIcon;
  /** Marks the chosen one of several. */
  isPressed?: boolean;
  style?: StyleProp<ViewStyle>;
}

const icon = { size: calcWidth(20), color: colors.primaryBlue };

// An unknown icon leaves the circle empty.
const drawings: Partial<Record<EButtonIcon, { label: TextKey; drawing: ReactElement }>> = {
  [EButtonIcon.CLOSE]: { label: 'buttons.close', drawing: <X {...icon} /> },
  [EButtonIcon.CAMERA]: { label: 'buttons.camera', drawing: <Camera {...icon} /> },
  [EButtonIcon.SERACH_ONLINE]: { label: 'buttons.searchOnline', drawing: <ScanSearch {...icon} /> },
  [EButtonIcon.GALLERY]: { label: 'buttons.gallery', drawing: <Images {...icon} /> },
  [EButtonIcon.ARROW]: {
    label: 'buttons.open',
    drawing: <ChevronRightIcon />,
  },
};

/** The round button of dialogs and pickers. */
export const CircleButton = memo(function CircleButton({
  icon: chosen,
  isPressed,
  accessibilityLabel,
  ...props
}: Props) {
  const { t } = useTranslation();
  const { label = '', drawing } = drawings[chosen] ?? {};
  return (
    <RoundButton
      label={accessibilityLabel ?? (label && t(label))}
      aria-pressed={isPressed}
      {...props}
      style={[isPressed && styles.pressed, props.style]}
    >
      {drawing}
    </RoundButton>
  );
});

const styles = StyleSheet.create({
  pressed: {
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    backgroundColor: colors.gray26,
    boxShadow: 'none',
  },
});
