import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import type { TextInput } from 'react-native';
import { CountriesList, useCarrierIso } from '@/Interface/Countries';
import {
  applyMask,
  countryOf,
  FormPhoneNumberInputPrefixDrawer,
  processPhoneNumber,
  readTyped,
} from '@/Interface/Form';
import { Drawer } from '@/Interface/Overlays';

export interface PhoneInputHandle {
  focus(): void;
  blur(): void;
  /** Whether the number is valid. If it is not, the error shows once the field is left. */
  validate(): boolean;
}

export interface PhoneInputSettings {
  ref?: Ref<PhoneInputHandle>;
  /** The number to start with; one with a "+" brings its country. */
  value?: string;
  /** Gets "+" and digits, or "" while nothing is typed; at first too. */
  onChange?: (phoneNumber: string) => void;
  /** Gets the text as it is shown. */
  onTextChange?: (text: string) => void;
  /** Told whether no error shows. */
  onValid?: (isValid: boolean) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** False checks the number only when `validate` is called. */
  liveValidation?: boolean;
  /** When given, it alone decides whether the error shows. */
  notValid?: boolean;
  notAllowEmpty?: boolean;
}

const FOCUS_DELAY = 100;

export function useTablePhoneInputItem({
  ref,
  value = '',
  liveValidation = true,
  notValid,
  notAllowEmpty,
  ...on
}: PhoneInputSettings) {
  const textInput = useRef<TextInput>(null);
  const [preferred, setPreferred] = useState(useCarrierIso());
  const [typed, setTyped] = useState(() => readTyped(value, { prefix: '', number: '' }));
  const [inFocus, setInFocus] = useState(false);
  const [isChecked, setIsChecked] = useState(liveValidation && !!value);

  const country = countryOf(typed, preferred);
  const dialCode = country?.dialCode ?? typed.prefix;
  const number = typed.number.replace(/^0+/, '');
  const { isValid, phoneNumber } = processPhoneNumber({ prefix: dialCode, number });
  const isWrong = !isValid && (!!notAllowEmpty || !!typed.number);
  const showError = notValid ?? (isChecked && !inFocus && isWrong);

  const reported = number && phoneNumber;
  const report = useEffectEvent(() => on.onChange?.(reported));
  useEffect(() => void report(), [reported]);
  const reportValidity = useEffectEvent(() => on.onValid?.(!showError));
  useEffect(() => void reportValidity(), [showError]);

  useEffect(() => {
    const timer = setTimeout(() => textInput.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [dialCode]);

  useImperativeHandle(ref, () => ({
    focus: () => textInput.current?.focus(),
    blur: () => textInput.current?.blur(),
    validate() {
      setIsChecked(true);
      return isValid;
    },
  }));

  function selectCountry(iso2: string) {
    setPreferred(iso2);
    setTyped((now) => ({ ...now, prefix: CountriesList.get(iso2)?.dialCode ?? '' }));
  }

  return {
    ...{ textInput, country, dialCode, inFocus, showError },
    text: applyMask(typed.number, country?.number),
    chooseCountry: () =>
      Drawer.open(
        <FormPhoneNumberInputPrefixDrawer iso2={country?.iso2} onChange={selectCountry} />,
      ),
    onChangeText(text: string) {
      const next = readTyped(text, typed, country?.number);
      setTyped(next);
      on.onTextChange?.(applyMask(next.number, countryOf(next, preferred)?.number));
    },
    onInputFocus() {
      setInFocus(true);
      setIsChecked(false);
      on.onFocus?.();
    },
    onInputBlur() {
      setInFocus(false);
      if (liveValidation) setIsChecked(true);
      on.onBlur?.();
    },
  };
}
