/*
 * Collects people to invite by phone number, on one card or on a list of cards that grows. A card
 * passes an edit upward as a partial change, the component above merges it into its state, and an
 * effect hands the result to `onChange`. Nothing comes back down: the cards are given no values,
 * so the state here follows what is typed and does not control it. In the list, leaving a card
 * also starts a short wait, after which a blank card may be dropped.
 */
import { useState, type ReactNode, type Ref } from 'react';
import { View } from 'react-native';
import { id } from '@/core/base/id';
import { useDebouncedCallback, useEqualEffect } from '@/hooks';
import { __ } from '@/i18n';
import type { PhoneInvite } from '@/Interface/Form';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles } from '@/Interface/Theme';
import { TableItemText } from '../TableItemText';
import { TablePhoneInputItem } from './TablePhoneInputItem';
import { FieldError, TableTextInputItem } from './textInputs';
import type { PhoneInputHandle } from './useTablePhoneInputItem';

type Invitee = Pick<PhoneInvite, 'name' | 'phoneNumber'>;

interface Common {
  /** Reaches the phone field; in a list, that of the last card. */
  ref?: Ref<PhoneInputHandle>;
  liveValidation?: boolean;
}

interface SingleProps extends Common {
  max: 1;
  onChange?: (invitee: Invitee) => void;
}

interface ListProps extends Common {
  /** The most cards there may be; no limit unless it is above 1. */
  max?: number;
  /** Gets the invitees that have a number. */
  onChange?: (invites: PhoneInvite[]) => void;
}

/**
 * Only exactly 1 picks the single card; a `max` that is left out, 0 or negative gives the list.
 * Going from 1 to another number while mounted swaps the component, and with it goes what was
 * typed.
 */
const isSingle = (props: SingleProps | ListProps): props is SingleProps => props.max === 1;

/** People to invite by their phone numbers: one card, or a list of cards that grows. */
export function TableMemberInviteItem(props: SingleProps): ReactNode;
export function TableMemberInviteItem(props: ListProps): ReactNode;
/**
 * The overloads tie the callback to `max`: one invitee object for 1, an array for the list.
 */
export function TableMemberInviteItem(props: SingleProps | ListProps) {
  return isSingle(props) ? <SingleInvitee {...props} /> : <InviteeList {...props} />;
}
TableMemberInviteItem.displayName = 'TableMemberInviteItem';

function SingleInvitee({ ref, liveValidation, onChange }: SingleProps) {
  const [invitee, setInvitee] = useState<Invitee>({ name: '', phoneNumber: '' });
  // The invitee is reported even while the number is still empty, unlike in the list. `void` drops
  // what the callback returns, so that it cannot pass for an effect's cleanup.
  useEqualEffect(() => void onChange?.(invitee), [invitee]);
  return (
    <InviteeCard
      {...{ ref, liveValidation }}
      notAllowEmpty
      onEdit={(change) => setInvitee((now) => ({ ...now, ...change }))}
    />
  );
}

/**
 * The `_id` is both the React key of a card and the way to find it for an edit, so it must be
 * unique and stay the same while the card lives.
 */
const newInvite = (): PhoneInvite => ({
  _id: `M${id()}`,
  inviteType: 'PHONE_NUMBER',
  name: '',
  phoneNumber: '',
});

function InviteeList({ ref, max = -1, liveValidation, onChange }: ListProps) {
  const styles = useStyles(themed);
  // Starts with one blank card. The list never gets empty after that, because the last card is not
  // dropped.
  const [members, setMembers] = useState(() => [newInvite()]);
  // `filter` makes a new array at every render, so the effect below has to compare by content. A
  // card with a name but no number is left out.
  const invites = members.filter(({ phoneNumber }) => phoneNumber);
  useEqualEffect(() => void onChange?.(invites), [invites]);

  const edit = (_id: string, change: Partial<Invitee>) =>
    setMembers((all) => all.map((one) => (one._id === _id ? { ...one, ...change } : one)));
  // Drops the card if both its fields are empty and it is not the last. Of three blank cards,
  // leaving the second removes it, while leaving the third keeps it, since that one carries the
  // add button. The test runs inside the updater because the call comes late, when the list may
  // have changed.
  const dropIfBlank = (_id: string) =>
    setMembers((all) =>
      all.filter((one) => one._id !== _id || one.name || one.phoneNumber || one === all.at(-1)),
    );
  // The new card becomes the last, so `ref` and the add button move on to it.
  const add = () => setMembers([...members, newInvite()]);
  // Blank cards count too. With a `max` of 3 the button shows at two cards and is gone at three;
  // with -1 or 0 it stays.
  const hasRoom = max < 1 || members.length < max;

  return (
    <View style={styles.list}>
      {members.map(({ _id }, index) => {
        const isLast = index === members.length - 1;
        return (
          <InviteeCard
            key={_id}
            ref={isLast ? ref : undefined}
            liveValidation={liveValidation}
            onEdit={(change) => edit(_id, change)}
            onLeave={() => dropIfBlank(_id)}
            onAdd={isLast && hasRoom ? add : undefined}
          />
        );
      })}
    </View>
  );
}

interface InviteeCardProps extends Common {
  notAllowEmpty?: boolean;
  /**
   * Gets just the field that changed, to be merged over the rest.
   */
  onEdit: (change: Partial<Invitee>) => void;
  /** Neither field has had the focus for a moment. */
  onLeave?: () => void;
  /**
   * Without it the card has no add button.
   */
  onAdd?: () => void;
}

function InviteeCard({ onEdit, onLeave, onAdd, ...phone }: InviteeCardProps) {
  const styles = useStyles(themed);
  // True at first, so that no error shows before the phone field has reported.
  const [isValid, setIsValid] = useState(true);
  // Both fields share this timer. Going from the number to the name blurs one and focuses the
  // other, and that focus cancels the pending call. Without the 200 ms wait, a blank card could
  // vanish while the user moves between its fields.
  const leaveSoon = useDebouncedCallback(() => onLeave?.(), 200);
  const focusing = { onFocus: () => leaveSoon.cancel(), onBlur: () => leaveSoon() };

  return (
    <View style={styles.inset}>
      <View style={styles.card}>
        <TablePhoneInputItem
          {...phone}
          {...focusing}
          memberItem
          placeholder={__('invites.phone_placeholder')}
          onChange={(phoneNumber) => onEdit({ phoneNumber })}
          onValid={setIsValid}
          style={[styles.phone, !isValid && styles.wrong]}
        />
        <TableTextInputItem
          {...focusing}
          memberItem
          label={__('system.name')}
          placeholder={__('system.optional')}
          onChange={(name) => onEdit({ name })}
        />
        {onAdd && (
          <View style={styles.lineAbove}>
            <TouchablePush scale={0.98} onPress={onAdd} style={styles.add}>
              <TableItemText color="supplementary">{__('invites.add_another')}</TableItemText>
            </TouchablePush>
          </View>
        )}
      </View>
      {!isValid && <FieldError>{__('system.phone_input_error')}</FieldError>}
    </View>
  );
}

const themed = createStyles(({ theme: { tableView, typography } }) => {
  const borderColor = tableView.tableItemRounded.border;
  return {
    list: { gap: 16 },
    inset: { gap: 4, marginHorizontal: 16 },
    card: {
      borderWidth: 1,
      borderRadius: 8,
      borderColor,
      backgroundColor: tableView.tableItem.background,
    },
    // Its outline lies on that of the card.
    phone: {
      margin: -1,
      marginBottom: 0,
      borderWidth: 1,
      borderTopLeftRadius: 8,
      borderTopRightRadius: 8,
      borderColor,
    },
    wrong: { borderColor: typography.Error },
    lineAbove: { borderTopWidth: 1, borderColor },
    add: { minHeight: 46, justifyContent: 'center', paddingHorizontal: 16 },
  };
});
