/*
 * Keeps an editable list of people to invite and tells its parent about it after each change. The
 * rows live here as state, starting with one empty row, and the parent receives them converted to
 * invites rather than holding them itself. Edits and removals come back from the row components by
 * row id. Errors are a separate map by the same id, filled when the parent calls `validate`
 * through the ref and emptied row by row as the user returns to a field.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayoutAnimation } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { FormAddMembersItem } from './FormAddMembersItem';
import {
  newInvitee,
  toInvites,
  validateInvitees,
  type Invitee,
  type MemberErrors,
  type PhoneInvite,
} from './invitees';

export interface FormAddMembersHandle {
  /** Also shows the errors on their rows. */
  validate(): { isValid: boolean; memberErrors: MemberErrors };
}

interface FormAddMembersProps {
  ref?: Ref<FormAddMembersHandle>;
  /** How many valid numbers are needed. */
  min?: number;
  /** How many rows there may be. */
  max?: number;
  /**
   * Also called once on mount, with an empty list, since the first row has no number yet.
   */
  onChange?: (invites: PhoneInvite[]) => void;
  HeaderComponent?: ReactNode;
  /** Drawn at the end. */
  children?: ReactNode;
}

/** People to invite, each by a phone number and a name. It scrolls, and fills its parent. */
export function FormAddMembers({
  ref,
  min = 0,
  max,
  onChange,
  HeaderComponent,
  children,
}: FormAddMembersProps) {
  const animateLayout = useLayoutAnimation();
  // The initializer function makes the first row once; a plain value would draw a new id on each
  // render.
  const [rows, setRows] = useState(() => [newInvitee()]);
  const [errors, setErrors] = useState<MemberErrors>({});

  // As an effect event it sees the current `onChange` without being a dependency. A parent that
  // passes a new function on each render therefore causes no extra report, and can't start a loop
  // by storing the result.
  const report = useEffectEvent((latest: Invitee[]) => onChange?.(toInvites(latest)));
  useEffect(() => {
    report(rows);
  }, [rows]);

  // Without a dependency list the handle is rebuilt after each render, so `validate` checks the
  // current rows. Its result replaces the whole error map, which also drops the errors of rows
  // that have been corrected.
  useImperativeHandle(ref, () => ({
    validate() {
      const result = validateInvitees(rows, min);
      setErrors(result.memberErrors);
      return result;
    },
  }));

  const cleanError = (_id: string) =>
    setErrors((all) => Object.fromEntries(Object.entries(all).filter(([key]) => key !== _id)));

  // `fields` holds just what changed, a number or a name, and is merged so that the other one
  // survives. The row's error goes at the first edit, as it described the old content.
  function change(_id: string, fields: Partial<Invitee>) {
    cleanError(_id);
    setRows((all) => all.map((row) => (row._id === _id ? { ...row, ...fields } : row)));
  }
  function add() {
    animateLayout();
    setRows([...rows, newInvitee()]);
  }
  // The length is checked inside the updater, on the latest rows. When both of two rows are fading
  // out, the first call leaves one row and the second finds a length of 1 and keeps it.
  function remove(_id: string) {
    animateLayout();
    setRows((all) => (all.length > 1 ? all.filter((row) => row._id !== _id) : all));
  }

  // Both texts receive the number of rows as `min`. With two rows and a `max` of 5 they are 2 and
  // 5; with a `min` of 3 the second number is 3, and `max` is not mentioned. Without a `max` and
  // with `min` at 1 or less there is no text.
  const count =
    min > 1
      ? __('system.min_max_required', { min: rows.length, max: min })
      : !!max && __('system.min_max', { min: rows.length, max });

  // The row id as key keeps focus and swipe state with the right person when a row above is
  // removed. `max` is enforced by disabling the add button, and a form for one person has no
  // footer at all.
  return (
    <MainViewList keyboardDistance={80} keyboardShouldPersistTaps="handled">
      {HeaderComponent}
      {!!HeaderComponent && min > 0 && max !== 1 && (
        <TipBubble
          dismissKey="InviteSwipe"
          variant="Informative"
          icon="Idea"
          header={__('system.tip')}
          style={styles.tip}
        >
          <Typography variant="Description">{__('system.form_add_members_tip')}</Typography>
        </TipBubble>
      )}
      {rows.map((row) => (
        <FormAddMembersItem
          key={row._id}
          invitee={row}
          error={errors[row._id]?.phoneNumber}
          disableRemove={rows.length === 1}
          onChange={(fields) => change(row._id, fields)}
          onCleanError={() => cleanError(row._id)}
          onRemove={() => remove(row._id)}
        />
      ))}
      {(max !== 1 || min > 1) && (
        <View style={styles.footer}>
          {!!count && (
            <Typography variant="SmallDescription" color="SecondaryGrey" style={styles.count}>
              {count}
            </Typography>
          )}
          <Button
            size="Small"
            variant="Quaternary"
            leftComponent={<Icons.Add />}
            disabled={!!max && rows.length >= max}
            onPress={add}
          >
            {__('system.add_another')}
          </Button>
        </View>
      )}
      <View style={styles.end}>{children}</View>
    </MainViewList>
  );
}

const styles = StyleSheet.create({
  tip: { marginHorizontal: 16, marginBottom: 6 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 8,
    margin: 16,
    marginTop: 8,
  },
  count: { flexShrink: 1 },
  end: { paddingBottom: 24 },
});
