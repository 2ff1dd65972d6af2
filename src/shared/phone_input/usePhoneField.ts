import { useEffect, useMemo, useRef, useState } from 'react';
import type { TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { elementOf } from '@/platform/page/elementOf';
import { userSelectedCountryCodeSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setUserSelectedCountryCode } from '@/data/accounts/auth_form/authFormSlice';
import { countryCodeSelector, dialCodeSelector } from '@/core/activity/appActivitySelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { inBrowser } from '@/platform/os';
import type { InputRef } from '@/ui/text/Input';
import { tellFailure } from '@/ui/toasts/tellFailure';
import type { Country } from './countries';
import { placeCaret, readPhoneEntry } from './phoneEntry';
import { usePhoneTools } from './usePhoneTools';

const DEFAULT_DIAL_CODE = '+1';

interface Options {
  phoneNumber: string;
  onPhoneNumberChange: (phoneNumber: string) => void;
  onValidationChange?: (isValid: boolean) => void;
}

export function usePhoneField({ phoneNumber, onPhoneNumberChange, onValidationChange }: Options) {
  const dispatch = useDispatch();
  const { tools, loadTools } = usePhoneTools();
  const dialCode = useSelector(dialCodeSelector) ?? DEFAULT_DIAL_CODE;
  const countryHere = useSelector(countryCodeSelector);
  const chosenDialCode = useSelector(userSelectedCountryCodeSelector);
  const [chosenCountry, setChosenCountry] = useState<string>();
  const [isEdited, setIsEdited] = useState(false);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const input = useRef<InputRef>(null);

  // The dial code that an untouched field shows is not yet the caller's number.
  const number = phoneNumber.length > 1 || isEdited ? phoneNumber : '';
  const text = tools ? tools.formatPhone(number || dialCode) : number || dialCode;
  const country = tools?.findCountry(text, [chosenCountry ?? countryHere]);
  const isValid = tools ? tools.isPhoneComplete(text) : text.replace(/\D/g, '').length >= 8;

  // Filled in as in its own country, before the rules of numbers had come.
  const completeEarlyEntry = useEffectEvent(() => {
    if (!tools || !number || number.startsWith('+')) return;
    const completed = tools.completePhone(number, chosenCountry ?? countryHere);
    onPhoneNumberChange(tools.formatPhone(completed || dialCode));
  });
  useEffect(() => completeEarlyEntry(), [tools]);

  const reportValidity = useEffectEvent(() => onValidationChange?.(isValid));
  useEffect(() => reportValidity(), [isValid]);

  // Formatting moves the text under the caret: it is put back, then let go. It goes by the digits
  // after it, since the text may be formatted anew in the same moment.
  const [caret, setCaret] = useState<{ digitsAfter: number }>();
  const selection = useMemo(() => {
    const at = caret && placeCaret(text, caret.digitsAfter);
    return at === undefined ? undefined : { start: at, end: at };
  }, [text, caret]);
  const caretBefore = useRef(text.length);
  const followCaret = ({ nativeEvent }: TextInputSelectionChangeEvent) => {
    caretBefore.current = nativeEvent.selection.end;
    setCaret(undefined);
  };

  const change = (event: TextInputChangeEvent) => {
    const changed = event.nativeEvent.text;
    const { number: entered, digitsAfter } = readPhoneEntry(
      { before: text, changed, ...describeEdit(event, text.length - caretBefore.current) },
      {
        prefix: chosenDialCode ? `+${chosenDialCode}` : dialCode,
        format: typed => tools?.formatPhone(typed) ?? typed,
        complete: typed => (tools ? tools.completePhone(typed, country) : typed),
      },
    );
    setIsEdited(true);
    setCaret({ digitsAfter });
    onPhoneNumberChange(entered);
  };

  const openPicker = async () => {
    try {
      if (!tools) await loadTools();
      setIsPickerOpen(true);
    } catch (error) {
      tellFailure(error);
    }
  };

  const isCountryChosen = useRef(false);
  const chooseCountry = ({ code, dialCode: chosen }: Country) => {
    isCountryChosen.current = true;
    setIsPickerOpen(false);
    setChosenCountry(code);
    setIsEdited(true);
    onPhoneNumberChange(chosen);
    dispatch(setUserSelectedCountryCode(chosen.slice(1)));
  };

  const goOnTyping = () => {
    if (!isCountryChosen.current) return;
    isCountryChosen.current = false;
    // The dialog gives the focus back to the button that opened it first.
    setTimeout(() => input.current?.focus());
  };

  return {
    tools,
    text,
    country,
    input,
    selection,
    followCaret,
    change,
    isPickerOpen,
    openPicker,
    chooseCountry,
    closePicker: () => setIsPickerOpen(false),
    goOnTyping,
  };
}

/**
 * What a browser tells of a change: where the caret stands now, and which key it was. Phones don't;
 * there as much follows the caret as before.
 */
function describeEdit(event: TextInputChangeEvent, restBefore: number) {
  if (!inBrowser) return { rest: restBefore };
  const { value, selectionEnd } = elementOf<HTMLInputElement>(event.target);
  const { inputType } = event.nativeEvent as unknown as InputEvent;
  return {
    rest: value.length - (selectionEnd ?? value.length),
    isForward: inputType === 'deleteContentForward',
  };
}
