/*
 * Edits a phone number that the parent holds as a dial code and bare digits, while the user sees
 * the digits grouped by the country's mask. Each render derives the country from the value and the
 * preferred country, and the country supplies the prefix, the mask and the placeholder. Typing
 * runs the other way: the raw text is reduced to digits, reported to the parent, and comes back
 * through `value` to be masked again. The local state is limited to the preferred country and a
 * short-lived caret position.
 */
import { useEffect, useImperativeHandle, useState } from 'react';
import {
  Keyboard,
  TextInput,
  View,
  type TextInputChangeEvent,
  type TextInputProps,
} from 'react-native';
import { useStableCallback } from '@/hooks';
import { __ } from '@/i18n';
import { CountriesList, CountryFlag, useCarrierIso } from '@/Interface/Countries';
import { Icons } from '@/Interface/Icons';
import { Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { valueAt } from '@/utils';
import { FormItem } from '../FormItem';
import {
  ClearButton,
  InputBox,
  inputHandle,
  inputVariants,
  useInput,
  type FormInputProps,
} from '../inputKit';
import { FormPhoneNumberInputPrefixDrawer } from './FormPhoneNumberInputPrefixDrawer';
import {
  applyMask,
  caretAfterMask,
  countryOf,
  noPhoneNumber,
  readTyped,
  type PhoneNumberValue,
} from './phoneNumber';

export interface FormPhoneNumberInputProps
  extends FormInputProps, Pick<TextInputProps, 'onSubmitEditing' | 'autoFocus'> {
  /** Without a prefix, the field reports the dial code of the device's country at once. */
  value?: PhoneNumberValue;
  onChange?: (value: PhoneNumberValue) => void;
}

/** A phone number: the country in a bubble, then the digits in that country's grouping. */
export function FormPhoneNumberInput(props: FormPhoneNumberInputProps) {
  const { ref, value = noPhoneNumber, size = 'Default', onChange, onFocus } = props;
  const { label, required, description, margin, error, outlineStyle } = props;
  const styles = useStyles(themed);
  const { input, inputProps, focused, font, notesId, shownError } = useInput(props);
  // Set just after an edit in the middle of the text. The next selection change resets it to
  // undefined, because a lasting value would pin the caret and stop the user from moving it.
  const [selection, setSelection] = useState<TextInputProps['selection']>();

  // The device's country is merely the starting value; a later pick replaces it. It decides
  // between countries that share a dial code, and stands in while the value has no prefix.
  const [preferred, setPreferred] = useState(useCarrierIso());
  const country = countryOf(value, preferred);
  // A prefix that matches no listed country is kept and shown as it is, just without a flag or a
  // mask.
  const prefix = country?.dialCode ?? value.prefix;

  // Fills whatever a change leaves out from the current prefix and number, so the parent receives
  // a complete value. `report({})` thus hands on the derived prefix with the number untouched.
  const report = useStableCallback((change: Partial<PhoneNumberValue>) =>
    onChange?.({ prefix, number: value.number, ...change }),
  );
  // Without this, the bubble would show a dial code that the parent's value lacks, and the number
  // would count as invalid. It runs again when the parent resets the value to one without a
  // prefix.
  useEffect(() => {
    if (!value.prefix) report({});
  }, [value.prefix, report]);

  // Empties the digits and keeps the country.
  const clear = () => report({ number: '' });
  useImperativeHandle(ref, () => inputHandle(input, clear));

  // The pick is remembered as well as reported: the prefix alone can't tell Canada from the United
  // States, as both are +1. Digits already typed stay and take the new country's mask. `onFocus`
  // is called by hand because the native input gets no focus here, and a parent may use it to
  // clear an error.
  function chooseCountry() {
    const pick = (iso2: string) => {
      setPreferred(iso2);
      report({ prefix: CountriesList.get(iso2)?.dialCode ?? '' });
    };
    Keyboard.dismiss();
    Drawer.open(<FormPhoneNumberInputPrefixDrawer iso2={country?.iso2} onChange={pick} />);
    onFocus?.();
  }

  // `readTyped` needs the previous number to tell typing from deleting: a full number refuses
  // another digit, while one that is too long may still be shortened.
  function edit(event: TextInputChangeEvent) {
    const { text } = event.nativeEvent;
    const next = readTyped(text, { prefix, number: value.number }, country?.number);
    report(next);

    // Regrouping the digits would send the caret to the end.
    const caret = caretOf(event) ?? text.length;
    // The caret is counted in digits, not characters. With the caret behind the 9, "4129 34"
    // becomes "412 93 4", and the caret moves from 4 to 5 to stay behind that 9.
    const at = caretAfterMask(text, caret, applyMask(next.number, country?.number));
    // At the end of the text the native field places the caret well by itself, so it is left
    // alone.
    setSelection(caret < text.length ? { start: at, end: at } : undefined);
  }

  return (
    <FormItem {...{ label, required, description, margin, notesId }} error={shownError}>
      <InputBox
        {...{ focused, error, outlineStyle }}
        strength={props.simplified ? 0 : 2}
        style={props.containerStyle}
      >
        <TouchablePush
          aria-label={`${__('system.select_user')}: ${country?.label ?? ''} +${prefix}`}
          hitSlop={8}
          onPress={chooseCountry}
          style={styles.bubble}
        >
          {country && (
            <CountryFlag
              iso2={country.iso2}
              size={size === 'Large' ? 20 : 16}
              style={styles.flag}
            />
          )}
          <Typography variant={inputVariants[size]}>{`+${prefix}`}</Typography>
          <View style={styles.chevron}>
            <Icons.Chevron direction="Down" size={12} color="AlmostBlack" />
          </View>
        </TouchablePush>
        <TextInput
          {...inputProps}
          ref={input}
          aria-label={inputProps['aria-label'] ?? __('system.phone_number')}
          testID="Login-PhoneInput"
          inputMode="tel"
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus={props.autoFocus}
          placeholder={country?.number}
          value={applyMask(value.number, country?.number)}
          selection={selection}
          onChange={edit}
          onSelectionChange={() => setSelection(undefined)}
          onSubmitEditing={props.onSubmitEditing}
          style={[styles.field, font, props.inputComponentStyle]}
        />
        {!!value.number && <ClearButton onPress={clear} style={styles.clear} />}
      </InputBox>
      {props.children}
    </FormItem>
  );
}

/** Phones send the caret along with a change; in a browser the element knows it. */
function caretOf({ nativeEvent }: TextInputChangeEvent) {
  // `??` rather than `||` keeps a caret at 0. Anything but a number becomes undefined, and `edit`
  // then takes the caret to be at the end.
  const caret =
    valueAt(nativeEvent, 'selection.end') ?? valueAt(nativeEvent, 'target.selectionEnd');
  return typeof caret === 'number' ? caret : undefined;
}

const themed = createStyles(({ theme }) => ({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 8,
    marginLeft: 10,
    padding: 4,
    borderRadius: 8,
    backgroundColor: theme.main.lightBorderColor,
  },
  flag: { marginLeft: 2, marginRight: 6 },
  chevron: { marginLeft: 2 },
  field: { flex: 1, minWidth: 0, minHeight: 52, paddingLeft: 0, paddingRight: 16 },
  clear: { marginRight: 16 },
}));
