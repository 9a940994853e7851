/*
 * Shows the chosen contacts as a row and opens the contact picker on a press. The value may be a
 * list, one record or nothing; it is turned into a list for the names and the picker, while a lone
 * record also gets its own avatar and phone number. New choices are reported as a list in either
 * case.
 */
import { useStableCallback } from '@/hooks';
import { Avatar, AvatarPair } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { ContactsSelect, type ChosenContact } from '@/Interface/Pickers';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName, smartJoin } from '@/utils';
import { FormItemSelect } from './FormItemLink';
import { RowValue, type RowFieldProps } from './FormItemRow';
import { international } from './phone/phoneNumber';

interface FormItemContactsProps extends RowFieldProps {
  /** A single record is shown with its phone number. */
  value?: ChosenContact[] | ChosenContact | null;
  onChange?: (contacts: ChosenContact[]) => void;
  /** -1 for no limit. */
  max?: number;
  disabled?: boolean;
  onPress?: () => void;
}

/** People from the device's contacts. The children are shown until somebody is chosen. */
export function FormItemContacts({
  value,
  onChange,
  max = -1,
  onPress,
  leftComponent,
  children,
  ...props
}: FormItemContactsProps) {
  const { backgroundColor } = useTheme().form.Default;
  // Null becomes an empty list, a record becomes a list of one, and a list stays flat; empty
  // entries are dropped.
  const contacts = [value ?? []].flat().filter(Boolean);
  // Depends on the form of the value, not on the count: a list with one contact is not single and
  // shows no phone number.
  const single = Array.isArray(value) ? undefined : value;
  const report = useStableCallback((chosen: ChosenContact[]) => onChange?.(chosen));

  // The caller's onPress runs first, then the picker opens with the present contacts already
  // selected.
  function open() {
    onPress?.();
    ContactsSelect.show({ onChange: report, max, selectedContacts: contacts });
  }

  // The icon stands for an empty field and is the only picture that turns red on an error. A
  // leftComponent from the caller replaces any of the three.
  let picture = <Icons.Users color={props.error ? 'Error' : 'AlmostBlack'} />;
  if (single) picture = <Avatar user={single} size={40} />;
  else if (contacts.length) picture = <AvatarPair sources={contacts} border={backgroundColor} />;

  return (
    <FormItemSelect {...props} leftComponent={leftComponent ?? picture} onPress={open}>
      {contacts.length ? (
        <Typography variant="Labels" numberOfLines={2}>
          {smartJoin(contacts.map((contact) => displayName(contact)))}
        </Typography>
      ) : (
        children
      )}
      {!!single?.phoneNumber && <RowValue>{international(single.phoneNumber)}</RowValue>}
    </FormItemSelect>
  );
}
