import { __ } from '@/i18n';
import { AvatarPair, type AvatarRecord } from '@/Interface/Avatar';
import { CloseButton } from '@/Interface/Button';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';
import { ListUserItem, type ListUser } from './ListUserItem';

export interface SelectedPerson extends ListUser {
  _id: string;
  /** The unit from which the person was chosen. */
  fromUnit?: AvatarRecord & { name?: string };
  phoneNumber?: string;
}

interface SelectedModalItemProps extends SelectedPerson {
  first?: boolean;
  last?: boolean;
  /** Shows a button that takes the person out of the selection. */
  onPress?: () => void;
}

/** The row of a person who has been chosen. Who has no name shows the phone number in its place. */
export function SelectedModalItem({ first, last, onPress, ...person }: SelectedModalItemProps) {
  const { main } = useTheme();
  const { phoneNumber, fromUnit } = person;
  const phone = phoneNumber ? { number: phoneNumber } : undefined;
  const name = displayName({ ...person, phone });
  const number = phone && displayName({ phone });
  const origin = fromUnit?.name || (number !== name && number);
  return (
    <ListUserItem
      {...{ first, last }}
      user={{ ...person, phone }}
      variant="Table"
      leftComponent={
        <AvatarPair secondTiny border={main.backgroundColor} sources={[person, fromUnit]} />
      }
      rightComponent={
        onPress && <CloseButton aria-label={`${__('system.remove')} ${name}`} onPress={onPress} />
      }
    >
      {!!origin && (
        <Typography variant="Description" color="SecondaryGrey" numberOfLines={1}>
          {origin}
        </Typography>
      )}
    </ListUserItem>
  );
}
