import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import X from 'lucide-react-native/icons/x';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth, scale1 } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { useGoBack } from './useGoBack';

export interface BackProps {
  mode?: EHeaderBackButtonType;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** The bare back arrow, or cross, of stack headers. */
export function Back({
  mode = EHeaderBackButtonType.ARROW,
  color = colors.text,
  style,
}: BackProps) {
  const { t } = useTranslation();
  const goBack = useGoBack();
  const isClose = mode === EHeaderBackButtonType.CLOSE;
  const Arrow = mode === EHeaderBackButtonType.INNER_ARROW ? ChevronLeft : ArrowLeft;

  return (
    <Touchable
      accessibilityLabel={t(isClose ? 'buttons.close' : 'buttons.back')}
      onPress={goBack}
      style={[styles.round, style]}
    >
      {isClose ? (
        <X size={calcWidth(32)} color={color} />
      ) : (
        <Mirrored>
          <Arrow size={scale1(25)} color={color} />
        </Mirrored>
      )}
    </Touchable>
  );
}

export const EHeaderBackButtonType = {
  ARROW: 'ARROW',
  INNER_ARROW: 'INNER_ARROW',
  CLOSE: 'CLOSE',
} as const;

export type EHeaderBackButtonType =
  (typeof EHeaderBackButtonType)[keyof typeof EHeaderBackButtonType];

/** `Back` with the space that the header of a stack navigator needs beside it. */
export function BackHeader(props: Omit<BackProps, 'style'>) {
  return <Back {...props} style={styles.spaced} />;
}

const styles = StyleSheet.create({
  round: { borderRadius: radii.pill },
  spaced: { paddingHorizontal: calcWidth(11) },
});
