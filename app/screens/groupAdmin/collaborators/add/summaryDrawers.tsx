/*
 * Offers drawers for changing the contact, the task sharing or the creators of events and posts
 * after they were first chosen. Each drawer wraps its options in the same generic editor, which
 * keeps a draft of the value, lets the options change it and hands it to onSave when confirmed.
 * Closing without Save drops the draft, so the caller's value stays as it was.
 */
import type { Person } from '@protocol';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Switch } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawerChoice,
  ActionDrawerOption,
  Drawer,
  QuestionDrawer,
} from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { unitAdminList } from '../data';
import type { Collaboration } from './steps';

/**
 * Value is whatever one drawer edits: a person or nothing, a pair of switches, or a single
 * boolean. It must not be a function, because useState would call it instead of storing it.
 */
interface EditDrawerProps<Value> {
  title: string;
  subtitle: string;
  value: Value;
  onSave: (value: Value) => void;
  /**
   * Draws the options from the draft, not from the saved value, and gets the setter that replaces
   * the whole draft.
   */
  children: (value: Value, change: (value: Value) => void) => ReactNode;
}

/** Changes one of the choices. Nothing counts before Save. */
function EditDrawer<Value>({ value, onSave, children, ...heading }: EditDrawerProps<Value>) {
  // The value is read on the first render alone. If it changes while the drawer is open, the draft
  // does not follow.
  const [changed, change] = useState(value);
  function save() {
    Drawer.close();
    // The draft is reported even when nothing was changed, so onSave has to cope with an equal
    // value.
    onSave(changed);
  }
  return (
    <QuestionDrawer
      {...heading}
      titleVariant="Small"
      action={__('system.save')}
      cancel={__('system.close')}
      onConfirm={save}
    >
      {children(changed, change)}
    </QuestionDrawer>
  );
}

interface ContactDrawerProps {
  unitId: string;
  value?: Person;
  /**
   * Gets undefined when Save is pressed before anybody has been chosen.
   */
  onSave: (contact?: Person) => void;
}

export function ContactDrawer({ unitId, value, onSave }: ContactDrawerProps) {
  // The drawer has no means of loading further pages, so it asks for one large page.
  const admins = useDataFetch(unitAdminList, { unitId, pageSize: 999 });
  return (
    <EditDrawer
      title={__('groups.add_collaborator.members.title')}
      subtitle={__('groups.add_collaborator.members.note')}
      {...{ value, onSave }}
    >
      {(chosen, choose) =>
        admins.data.map((admin) => (
          <ActionDrawerChoice
            key={admin._id}
            role="radio"
            leftComponent={<Avatar user={admin} size={32} />}
            selected={admin._id === chosen?._id}
            onPress={() => choose(admin)}
          >
            {displayName(admin)}
          </ActionDrawerChoice>
        ))
      }
    </EditDrawer>
  );
}

type TaskSharing = Pick<Collaboration, 'canRequest' | 'canContribute'>;

interface TaskSharingDrawerProps {
  value: TaskSharing;
  onSave: (value: TaskSharing) => void;
}

/**
 * Unset permissions become false before editing, so Save reports both as booleans. Starting from
 * an empty value and switching on the first option gives canRequest true and canContribute false.
 */
export const TaskSharingDrawer = ({
  value: { canRequest = false, canContribute = false },
  onSave,
}: TaskSharingDrawerProps) => (
  <EditDrawer
    title={__('groups.add_collaborator.tasks_sharing_and_requests.title')}
    subtitle={__('groups.add_collaborator.tasks_sharing_and_requests.note')}
    value={{ canRequest, canContribute }}
    onSave={onSave}
  >
    {(value, change) => (
      <>
        <SwitchOption
          mark="📝"
          value={value.canRequest}
          onPress={() => change({ ...value, canRequest: !value.canRequest })}
        >
          {__('system.create')}
        </SwitchOption>
        <SwitchOption
          mark="👋"
          value={value.canContribute}
          onPress={() => change({ ...value, canContribute: !value.canContribute })}
        >
          {__('system.solve')}
        </SwitchOption>
      </>
    )}
  </EditDrawer>
);

interface SwitchOptionProps {
  mark: string;
  value: boolean;
  onPress: () => void;
  children: string;
}

/**
 * The row is the control: it has the switch role, the checked state and the press. The Switch
 * inside is a mere picture of the state, hidden from screen readers so that it is not announced
 * twice.
 */
const SwitchOption = ({ mark, value, onPress, children }: SwitchOptionProps) => (
  <ActionDrawerOption
    role="switch"
    aria-checked={value}
    leftComponent={<Typography variant="HeaderS">{mark}</Typography>}
    rightComponent={
      <View style={styles.untouchable}>
        <Switch aria-hidden value={value} onPress={undefined} />
      </View>
    }
    onPress={onPress}
  >
    {children}
  </ActionDrawerOption>
);

interface CreatorsDrawerProps {
  /**
   * Becomes part of the translation keys, so texts must exist under both names. With "events" the
   * title comes from groups.add_collaborator.events.title.
   */
  kind: 'events' | 'posts';
  /**
   * True stands for all members of the unit, false for its admins only.
   */
  value: boolean;
  onSave: (value: boolean) => void;
}

/**
 * The two options set the draft to a fixed value instead of toggling it, so pressing the selected
 * one again changes nothing.
 */
export const CreatorsDrawer = ({ kind, value, onSave }: CreatorsDrawerProps) => (
  <EditDrawer
    title={__(`groups.add_collaborator.${kind}.title`)}
    subtitle={[
      __(`groups.collaborator_details.create_and_manage_${kind}.title`),
      __(`groups.add_collaborator.${kind}.note`),
    ].join('\n')}
    {...{ value, onSave }}
  >
    {(forAll, change) => (
      <>
        <ActionDrawerChoice
          role="radio"
          leftComponent={<Icons.UnitAdmin />}
          selected={!forAll}
          onPress={() => change(false)}
        >
          {__('system.admins_only')}
        </ActionDrawerChoice>
        <ActionDrawerChoice
          role="radio"
          leftComponent={<Icons.Users />}
          selected={forAll}
          onPress={() => change(true)}
        >
          {__('system.all_unit_members')}
        </ActionDrawerChoice>
      </>
    )}
  </EditDrawer>
);

/**
 * Lets a touch on the picture of the switch fall through to the row, which does the toggling.
 */
const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
