import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { keyboardDismiss } from '@/ui/scaling/scaling';
import { radii } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';

interface Props {
  label: string;
  isLoading: boolean;
  disabled: boolean;
  /** What is still missing: a tap on the button says so. */
  hint?: string;
  onPress: () => void;
}

export function ContinueWithHint({ label, isLoading, disabled, hint, onPress }: Props) {
  const tooltip = useRef<TooltipMethods>(null);
  const { keyboardHeight } = useKeyboardHeight();
  const isHintDue = useRef(false);

  // The keyboard has to go first, or the hint would point at where the button was.
  const showHint = () => {
    isHintDue.current = keyboardHeight > 0;
    keyboardDismiss();
    if (!isHintDue.current) tooltip.current?.show();
  };
  useEffect(() => {
    if (keyboardHeight > 0 || !isHintDue.current) return;
    isHintDue.current = false;
    tooltip.current?.show();
  }, [keyboardHeight]);
  useEffect(() => {
    if (!hint) tooltip.current?.hide();
  }, [hint]);

  return (
    <Tooltip text={hint ?? ''} methodsRef={tooltip}>
      <GenericButton
        content={label}
        width={124}
        isLoading={isLoading}
        disabled={disabled}
        dataSet={questionContinueBtnDataSet}
        onPress={onPress}
      />
      {hint && (
        // A disabled button takes no presses, and a browser keeps them from what is around it.
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={hint}
          onPress={showHint}
          style={styles.over}
        />
      )}
    </Tooltip>
  );
}

const questionContinueBtnDataSet = { cy: 'question-continue-btn' };

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, borderRadius: radii.pill },
});
