/*
 * Draws a unit's groups as rows to tick, with a button above that selects or clears them all.
 * Groups the person is already in stay visible but carry a label and can't be pressed. The chosen
 * ids are not kept here: they come in as value, and each change goes out through onChange, so the
 * owner has to store the result and pass it back.
 */
import type { UnitGroupRow } from '@protocol';
import { StyleSheet } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Checkbox } from '@/Interface/Controls';
import { FormItemError, FormLabel } from '@/Interface/Form';
import { Label } from '@/Interface/Label';
import { ListItem } from '@/Interface/ListItem';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { toggleItem } from '@/utils';

interface GroupChoicesProps {
  label: string;
  groups: readonly UnitGroupRow[];
  /** The groups that the person is in already. */
  joined?: readonly string[];
  value: readonly string[];
  onChange: (groupIds: readonly string[]) => void;
  /**
   * Only passed on to the label. Nothing here checks the choice, so the owner has to do that and
   * set error.
   */
  required?: boolean;
  error?: boolean;
}

/** Some of a unit's groups, for somebody to be brought into. */
export function GroupChoices({
  label,
  groups,
  joined = [],
  value,
  onChange,
  required,
  error,
}: GroupChoicesProps) {
  // The ids that can still be chosen. With groups A, B and C and B already joined, these are A and
  // C, and selecting all reports just those two.
  const open = groups.map(({ _id }) => _id).filter((_id) => !joined.includes(_id));
  // Comparing lengths is enough only while value holds ids from open, each of them once. A joined
  // group's id in value would make the count wrong.
  const hasAll = value.length === open.length;
  const toggle = (_id: string) => onChange(toggleItem(value, _id));

  return (
    <>
      <FormLabel
        {...{ required, error }}
        rightComponent={
          open.length > 0 && (
            <TouchablePush hitSlop={8} onPress={() => onChange(hasAll ? [] : open)}>
              <Typography variant="Description" color="ActionBlue">
                {__(hasAll ? 'system.deselect_all' : 'system.select_all')}
              </Typography>
            </TouchablePush>
          )
        }
      >
        {label}
      </FormLabel>
      {error && (
        <FormItemError style={styles.error}>{__('form.validation.required')}</FormItemError>
      )}
      {groups.map((group) => {
        const { _id, title } = group;
        const isMember = joined.includes(_id);
        const isChosen = value.includes(_id);
        // The row itself has the checkbox role and the checked state, so the Checkbox in it is
        // hidden from screen readers, which would otherwise meet the same control twice. A joined
        // group gets neither role nor state nor handler.
        return (
          <ListItem
            key={_id}
            variant="Table"
            border={{ bottom: true }}
            role={isMember ? undefined : 'checkbox'}
            aria-checked={isMember ? undefined : isChosen}
            leftComponent={<Avatar source={group} size={40} />}
            rightComponent={
              isMember ? (
                <Label size="Small" variant="SuccessTint">
                  {__('system.member')}
                </Label>
              ) : (
                <Checkbox aria-hidden value={isChosen} />
              )
            }
            onPress={isMember ? undefined : () => toggle(_id)}
          >
            <Typography variant="Labels">{title}</Typography>
          </ListItem>
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({ error: { marginHorizontal: 24, marginBottom: 8 } });
