/*
 * Draws a phone number field: a button with the flag and the dial code, then the input for the
 * text. `useTablePhoneInputItem` supplies the text, the country, the focus and whether to show an
 * error, and the component lays these out. The same field goes either into a compact line for an
 * invitee card or into the usual row, which puts the error message below it.
 */
import { TextInput, View } from 'react-native';
import { __ } from '@/i18n';
import { CountryFlag } from '@/Interface/Countries';
import { ClearButton } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { CircleIcon } from '@/Interface/Legacy';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { TableItemText } from '../TableItemText';
import { FieldFrame, useFieldLook, type FieldRowProps } from './fieldParts';
import { FieldError } from './textInputs';
import { useTablePhoneInputItem, type PhoneInputSettings } from './useTablePhoneInputItem';

interface TablePhoneInputItemProps extends FieldRowProps, PhoneInputSettings {
  /**
   * Applied last, so it wins over the prefix's own styles.
   */
  prefixContainerStyle?: FieldRowProps['style'];
}

/** A phone number after its country. It takes the focus when it shows. */
export function TablePhoneInputItem({ ref, ...props }: TablePhoneInputItemProps) {
  const { memberItem } = props;
  const styles = useStyles(themed);
  const errorColor = useTheme().typography.Error;
  // The caller's `onFocus` and `onBlur` go into the hook with the other props; the input below is
  // wired to the handlers that the hook returns.
  const { textInput, country, dialCode, text, showError, ...phone } = useTablePhoneInputItem({
    ...props,
    ref,
  });
  // Spread first on the input, so the value, the handlers and the keyboard settings after it win
  // over the same names in `inputProps`.
  const look = useFieldLook(props, phone.inFocus);

  // One element serves both layouts. Without a country the flag is left out and the label starts
  // empty, but the dial code still shows. The warning icon and the clear button exclude each
  // other, and the button also needs some text.
  const field = (
    <>
      <TouchablePush
        aria-label={`${country?.label ?? ''} +${dialCode}`}
        hitSlop={8}
        onPress={phone.chooseCountry}
        style={[
          styles.prefix,
          memberItem && [styles.setOff, showError && { borderColor: errorColor }],
          props.prefixContainerStyle,
        ]}
      >
        {country && <CountryFlag iso2={country.iso2} size={20} />}
        <TableItemText type="secondary">{`+${dialCode}`}</TableItemText>
        {memberItem && <Icons.Chevron direction="Down" size={18} color="SecondaryGrey" />}
      </TouchablePush>
      <TextInput
        {...look}
        {...(showError && { placeholderTextColor: errorColor })}
        ref={textInput}
        aria-invalid={showError}
        accessibilityHint={showError ? __('system.phone_input_error') : undefined}
        inputMode="tel"
        autoCapitalize="none"
        autoCorrect={false}
        value={text}
        onChangeText={phone.onChangeText}
        onFocus={phone.onInputFocus}
        onBlur={phone.onInputBlur}
      />
      {showError && <CircleIcon source="exclamation12" size="small" type="negative" />}
      {memberItem && !showError && !!text && <ClearButton onPress={() => phone.onChangeText('')} />}
    </>
  );

  // The compact line shows no error message. The card around it learns of the error through
  // `onValid` and draws the message itself.
  if (memberItem) return <View style={[styles.compact, props.style]}>{field}</View>;
  return (
    <FieldFrame
      {...props}
      inputRef={textInput}
      field={field}
      supplement={showError && <FieldError>{__('system.phone_input_error')}</FieldError>}
    />
  );
}
TablePhoneInputItem.displayName = 'TableItem.TablePhoneInputItem';

const themed = createStyles(({ theme }) => ({
  compact: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  prefix: { flexDirection: 'row', alignItems: 'center', gap: 6, marginRight: 10 },
  setOff: {
    alignSelf: 'stretch',
    paddingLeft: 16,
    paddingRight: 6,
    borderRightWidth: 1,
    borderColor: theme.tableView.tableItemRounded.border,
  },
}));
