import { useEffect, useRef, useState } from 'react';

/** After this long without focus, in ms, a name that was not accepted is dropped. */
const PATIENCE = 500;
const SHORTEST_NAME = 3;

interface Props {
  value: string;
  onChangeText?: (name: string) => void;
  onAccept: (name: string) => void;
}

/** The text being typed, kept apart from the name until the creator accepts it. */
export function useNameEditing({ value, onChangeText, onAccept }: Props) {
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
