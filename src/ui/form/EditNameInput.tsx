import Check from 'lucide-react-native/icons/check';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Input, type InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { fieldLook, getNameLook } from './fieldLook';

const nameInputDataSet = { cy: 'name-input' };

const nameInputAcceptDataSet = { cy: 'name-input-accept' };

const OWN_CONTROLS = '[data-cy^="name-input"]';

interface Props {
  value: string;
  /** Both are called once with the accepted name, in this order. */
  onChangeText?: (name: string) => void;
  onAccept: (name: string) => void;
  /** The field takes the place of a name that was tapped. */
  autoFocus?: boolean;
  /** Shown while there is no name. */
  placeholder?: string;
}

/** Renames a vesk or playlist in place. */
export function EditNameInput({ autoFocus, placeholder, ...props }: Props) {
  const { t } = useTranslation();
  const input = useRef<InputRef>(null);
  const editing = useNameEditing(props);
  const { text, isEditing, isFocused, isAcceptable, onFocus, onBlur } = editing;

  const accept = () => {
    if (!isAcceptable) return;
    // First: a field that is left drops its text a moment later, unless it was accepted since.
    input.current?.blur();
    editing.accept();
  };

  const isChanged = isEditing && text !== props.value;
  useAskBeforeLeaving(isChanged);
  const finish = useEffectEvent(() => void (isChanged && accept()));
  useEffect(() => holdUnsavedWork({ getParts: () => [], finish: () => finish() }), []);

  /** Whoever goes on to another control means the name; a field that is only left drops it. */
  const leave = ({ nativeEvent }: { nativeEvent: object }) => {
    onBlur();
    const { relatedTarget: next } = nativeEvent as { relatedTarget?: Element | null };
    if (isChanged && next && !next.closest(OWN_CONTROLS)) accept();
  };

  return (
    <View style={styles.container}>
      <Input
        ref={input}
        autoFocus={autoFocus}
        accessibilityLabel={t('buttons.name')}
        dataSet={nameInputDataSet}
        testID={nameInputDataSet.cy}
        value={text}
        maxLength={LONGEST}
        placeholder={placeholder}
        placeholderTextColor={tones.secondaryText}
        returnKeyType="done"
        submitBehavior="submit"
        onChangeText={editing.setText}
        onFocus={onFocus}
        onBlur={leave}
        onSubmitEditing={accept}
        onKeyPress={({ nativeEvent }) => {
          if (nativeEvent.key !== 'Escape') return;
          input.current?.blur();
          editing.cancel();
        }}
        style={[
          styles.field,
          getNameLook(text),
          isEditing && styles.editedField,
          isFocused && [fieldLook.focused, styles.focusedField],
        ]}
      />
      {isFocused && (
        <Text style={styles.counter}>
          {text.length} / {LONGEST}
        </Text>
      )}
      {isEditing && (
        <Touchable
          accessibilityLabel={t('buttons.accept')}
          dataSet={nameInputAcceptDataSet}
          disabled={!isAcceptable}
          onPress={accept}
          onFocus={onFocus}
          onBlur={leave}
          style={[
            styles.accept,
            !isAcceptable && styles.disabledAccept,
            !isFocused && styles.leftAccept,
          ]}
        >
          <Check size={calcWidth(16)} strokeWidth={3} color={colors.white} />
        </Touchable>
      )}
    </View>
  );
}

const LONGEST = 40;

const HEIGHT = 44;

const BUTTON = 36;

/** After this long without focus, in ms, a name that was not accepted is dropped. */
const PATIENCE = 500;
const SHORTEST_NAME = 3;

interface UseNameEditingProps {
  value: string;
  onChangeText?: (name: string) => void;
  onAccept: (name: string) => void;
}

/** The text being typed, kept apart from the name until the creator accepts it. */
function useNameEditing({ value, onChangeText, onAccept }: UseNameEditingProps) {
  const [isEditing, setIsEditing] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  const [text, setText] = useState(value);
  const [lastValue, setLastValue] = useState(value);
  const giveUp = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(giveUp.current), []);

  if (value !== lastValue) {
    setLastValue(value);
    if (!isEditing) setText(value);
  }

  const name = text.trim();
  const isAcceptable = name.length >= SHORTEST_NAME;

  const end = (shown: string) => {
    clearTimeout(giveUp.current);
    setIsEditing(false);
    setText(shown);
  };

  return {
    text,
    setText,
    isEditing,
    isFocused,
    isAcceptable,
    /** Of the field or of the accept button, which the keyboard reaches as well. */
    onFocus() {
      clearTimeout(giveUp.current);
      setIsFocused(true);
      setIsEditing(true);
    },
    onBlur() {
      setIsFocused(false);
      clearTimeout(giveUp.current);
      if (isEditing) giveUp.current = setTimeout(() => end(value), PATIENCE);
    },
    accept() {
      if (!isEditing || !isAcceptable) return;
      end(name);
      onChangeText?.(name);
      onAccept(name);
    },
    cancel: () => end(value),
  };
}

const styles = StyleSheet.create({
  container: {
    alignSelf: 'center',
    width: calcWidth(339),
    maxWidth: '100%',
    marginTop: calcHeight(23),
    marginBottom: calcHeight(14),
  },
  field: {
    height: calcWidth(HEIGHT),
    paddingVertical: 0,
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderRadius: radii.pill,
    borderColor: colors.defaultGrayBg,
    backgroundColor: colors.defaultGrayBg,
    fontFamily: fontFamilies.GilroyMedium,
    textAlign: 'center',
  },
  // The name stays in the middle and clear of the button.
  editedField: { paddingHorizontal: calcWidth(BUTTON + 8) },
  focusedField: { borderColor: colors.primaryBlue, backgroundColor: colors.white },
  accept: {
    position: 'absolute',
    top: calcWidth((HEIGHT - BUTTON) / 2),
    end: calcWidth((HEIGHT - BUTTON) / 2),
    width: calcWidth(BUTTON),
    height: calcWidth(BUTTON),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  // In the space below: nothing moves when it comes.
  counter: {
    position: 'absolute',
    top: '100%',
    end: calcWidth(14),
    color: tones.secondaryText,
    fontSize: fontSizes.s12,
  },
  disabledAccept: { backgroundColor: tones.disabled },
  // Unseen, but a tap that took the focus from the field still counts.
  leftAccept: { opacity: 0 },
});
