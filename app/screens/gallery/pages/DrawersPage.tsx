/*
 * Opens the app's drawers, prompts and option sheets from buttons and reports choices in a
 * snackbar. The page holds no state; drawers that need some, such as a search text or a note, keep
 * it themselves and start afresh when mounted. Most drawers are components passed to
 * `Drawer.open`, while option sheets are plain parameter objects passed to `offer`. Sample records
 * are built when the module loads, so those that others read must stand above them.
 */
import type { GroupMemberRecord } from '@protocol';
import { matching } from '@protocol/search';
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { Snackbar } from '@/core/store';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { InputSearch } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import {
  ActionDrawer,
  ActionDrawerFlatList,
  ActionDrawerOption,
  ActionDrawerSearchView,
  ActionDrawerUserHeader,
  BottomSheet,
  BottomSheetBubble,
  type BottomSheetParams,
  ConfirmChanges,
  Drawer,
  DrawerContentView,
  DrawerFooter,
  DrawerHeader,
  DrawerSheet,
  ModalPrompt,
  PhoneNumberDrawer,
  PickDrawer,
} from '@/Interface/Overlays';
import { palette } from '@/Interface/Theme';
import { Typography, useTypography } from '@/Interface/Typography';
import { memberOptions, removeByChoice } from '@/screens/groupAdmin';
import { contact, PersonDrawer } from '@/screens/members';
import { nothing, Section } from '../kit';
import { people } from '../samples';

const say = (body: string) => Snackbar.add({ body, variant: 'Info' });
/**
 * Returns a handler rather than acting at once, so it can be called while rendering. The press
 * closes the drawer first and hands over the snackbar as the callback of that closing.
 */
const choose = (choice: string) => () => Drawer.close(() => say(`Chose ${choice}`));

const askForNumber = () =>
  Drawer.open(
    <PhoneNumberDrawer
      title="Anna Berg"
      phoneNumbers={['412 34 567', '22 33 44 55']}
      onSelect={say}
    />,
  );

/**
 * Row ids are the people's positions as strings, so `selected={['1']}` marks the second person.
 * The callback gets ids, of which just the number is reported.
 */
const askForPeople = () =>
  Drawer.open(
    <PickDrawer
      title="Who comes along?"
      searchPlaceholder="Search"
      emptyText="Nobody is there."
      rows={people.map((person, index) => ({
        _id: String(index),
        label: `${person.firstname} ${person.lastname}`,
        picture: <Avatar user={person} size={32} />,
      }))}
      selected={['1']}
      onChoose={(ids) => say(`Chose ${ids.length}`)}
    />,
  );

/**
 * Options such as `lock` and `handler` belong to the call that opens a drawer, not to the
 * component, so opening the same component elsewhere needs them again.
 */
export function DrawersPage() {
  return (
    <>
      <Section title="Action drawers" note="Drag one down, tap beside it, or press Escape." row>
        <Button onPress={() => Drawer.open(<Menu />)}>Menu</Button>
        <Button onPress={() => Drawer.open(<Person />)}>Person</Button>
        <Button onPress={() => Drawer.open(<GroupMember />)}>Group member</Button>
        <Button onPress={() => Drawer.open(<LongList />)}>Long list</Button>
        <Button onPress={() => Drawer.open(<Locked />, { lock: true })}>Locked</Button>
        <Button onPress={() => Drawer.open(<TwoHeights />)}>Two heights</Button>
        <Button onPress={() => Drawer.open(<Results />)}>Results on top</Button>
        <Button onPress={askForNumber}>Phone numbers</Button>
        <Button onPress={askForPeople}>People to pick</Button>
        <Button onPress={askAboutChanges}>Unsaved changes</Button>
      </Section>
      <Section title="Free-form drawers" row>
        <Button onPress={() => Drawer.open(<Note />, { handler: true })}>Text field</Button>
        <Button onPress={showPrompt}>Composed prompt</Button>
      </Section>
      <Section title="Option sheets" note="They report the index of the choice." row>
        <Button onPress={() => offer(pictureOptions)}>Options</Button>
        <Button onPress={() => offer(nameOptions)}>Searchable</Button>
        <Button onPress={() => void contact(groupMember, 'conversation')}>Contact</Button>
      </Section>
      <Section title="Options outside a sheet" white>
        <BottomSheetBubble
          destructiveButtonIndex={1}
          options={[
            { label: 'Edit', icon: Icons.Edit, onPress: nothing },
            { label: 'Delete', icon: Icons.Trash, onPress: nothing },
          ]}
        />
      </Section>
    </>
  );
}

/**
 * Runs through the states of an option: plain, selected, processing, disabled and destructive. The
 * processing and disabled ones have no handler.
 */
const Menu = () => (
  <ActionDrawer title="Spring clean-up" subtitle="Posted in Neighbours">
    <ActionDrawerOption leftComponent={<Icons.Edit />} onPress={choose('Edit')}>
      Edit
    </ActionDrawerOption>
    <ActionDrawerOption
      leftComponent={<Icons.Notification />}
      rightComponent={<Icons.Checkmark color="ActionBlue" />}
      selected
      onPress={choose('Follow')}
    >
      Follow
    </ActionDrawerOption>
    <ActionDrawerOption leftComponent={<Icons.Share />} processing>
      Share
    </ActionDrawerOption>
    <ActionDrawerOption leftComponent={<Icons.Archive />} disabled>
      Archive
    </ActionDrawerOption>
    <ActionDrawerOption
      leftComponent={<Icons.Trash />}
      variant="Destructive"
      border={{ top: true }}
      onPress={choose('Delete')}
    >
      Delete
    </ActionDrawerOption>
  </ActionDrawer>
);

const units = [
  { _id: 'visitors', name: 'Visiting service', avatar: null, isAdmin: true },
  { _id: 'drivers', name: 'Drivers', avatar: null, isAdmin: false },
];
/**
 * Used both for the group member's drawer and for the contact sheet. The same `units` array serves
 * as the member's teams and as the teams offered for removal, so a change to it shows in both
 * places.
 */
const groupMember: GroupMemberRecord = {
  ...{ _id: 'bilal', firstname: 'Bilal', lastname: 'Khan', avatar: null },
  ...{ teams: units, isAdmin: true, isOwner: true },
  removeUserOptions: { permissions: ['RemoveAll', 'RemoveOwner'], teams: units },
};

/**
 * The options come from the group admin screens' own `memberOptions`, so a change there shows up
 * in this drawer too.
 */
const GroupMember = () => (
  <PersonDrawer user={groupMember} options={memberOptions('group', groupMember, removeByChoice)} />
);

/**
 * The fields after the spread override those of the sample person, so `teams` and the admin marks
 * hold whatever `people[0]` contains.
 */
const member = {
  ...people[0],
  teams: [{ _id: 'visitors', name: 'Visiting service' }],
  verifyByIdPorten: true,
  isAdmin: true,
  isOwner: true,
};

const Person = () => (
  <ActionDrawer>
    <ActionDrawerUserHeader user={member} onPress={choose('the profile')} />
    <ActionDrawerOption leftComponent={<Icons.Message />} onPress={choose('Send message')}>
      Send message
    </ActionDrawerOption>
  </ActionDrawer>
);

/**
 * Makes 'Room 1' to 'Room 120'. The texts are unique, which lets them serve as keys and as the
 * reported choice.
 */
const rooms = Array.from({ length: 120 }, (_, index) => `Room ${index + 1}`);

/**
 * The drawer reports the search text, and the list is filtered anew on each render. `matching`
 * builds the test from that text and from a function naming the strings to look in, here just the
 * room itself.
 */
function LongList() {
  const [search, setSearch] = useState('');
  return (
    <ActionDrawerFlatList
      role="menu"
      title="Choose a room"
      onSearch={setSearch}
      data={rooms.filter(matching(search, (room) => [room]))}
      keyExtractor={(room) => room}
      renderItem={({ item }) => (
        <ActionDrawerOption border={{ bottom: true }} onPress={choose(item)}>
          {item}
        </ActionDrawerOption>
      )}
    />
  );
}

/**
 * Carries its own key because it is passed straight to `map`. The index that `map` adds as a
 * second argument is ignored.
 */
const roomOption = (room: string) => (
  <ActionDrawerOption key={room} onPress={choose(room)}>
    {room}
  </ActionDrawerOption>
);

/**
 * Dynamic sizing is turned off so that the two snap points set the heights, not the length of the
 * 16 rooms.
 */
const TwoHeights = () => (
  <ActionDrawer
    title="It also rests half way"
    snapPoints={['50%', '85%']}
    enableDynamicSizing={false}
  >
    {rooms.slice(0, 16).map(roomOption)}
  </ActionDrawer>
);

/**
 * The five recent rooms stay rendered while the results view is added after them. It exists just
 * while there is a search text; clearing the field removes it. The `!!` makes the condition a real
 * `false`, where a bare `search &&` would leave an empty string as a child.
 */
function Results() {
  const [search, setSearch] = useState('');
  return (
    <ActionDrawer title="Recent rooms">
      <InputSearch variant="Grey" placeholder="Search all rooms" onChangeText={setSearch} />
      {rooms.slice(0, 5).map(roomOption)}
      {!!search && (
        <ActionDrawerSearchView>
          {rooms.filter(matching(search, (room) => [room])).map(roomOption)}
        </ActionDrawerSearchView>
      )}
    </ActionDrawer>
  );
}

/**
 * Both outcomes are merely reported; no drawer or form holds changes here.
 */
const askAboutChanges = () =>
  ConfirmChanges({ onBack: () => say('Discarded'), onSave: () => say('Saved') });

/**
 * Depends on being opened with `lock: true`, as the page does; without it the button would have
 * nothing to unlock.
 */
const Locked = () => (
  <ActionDrawer
    title="Locked"
    subtitle="Only its own buttons close it."
    titleVariant="Small"
    footerAction={
      <Button variant="Primary" size="Large" onPress={Drawer.unlock}>
        Unlock
      </Button>
    }
  />
);

/**
 * The field is controlled, and `choose(note)` is made again on each render, so Save reports the
 * latest text. An empty note is accepted too and gives 'Chose ' with nothing after it. The font
 * comes from a hook because this is React Native's own input, not a `Typography`.
 */
function Note() {
  const [note, setNote] = useState('');
  const font = useTypography({ variant: 'Input' });
  return (
    <DrawerSheet title="Add a note">
      <DrawerHeader>Add a note</DrawerHeader>
      <DrawerContentView>
        <TextInput
          aria-label="Note"
          placeholder="What should others know?"
          placeholderTextColor={palette.Placeholder}
          autoFocus
          multiline
          value={note}
          onChangeText={setNote}
          style={[font, styles.note]}
        />
      </DrawerContentView>
      <DrawerFooter>
        <Button variant="Primary" onPress={choose(note)}>
          Save
        </Button>
      </DrawerFooter>
    </DrawerSheet>
  );
}

/**
 * The mere presence of `action` selects the Cancel look; leaving it out gives Primary. Both
 * buttons close the drawer and report their label.
 */
const PromptAction = ({
  action,
  label,
}: {
  /**
   * Required by the type although the component never reads it, so each element handed to
   * `ModalPrompt.show` carries it among its props.
   */
  _element: 'action';
  action?: 'cancel';
  label: string;
}) => (
  <Button variant={action ? 'Cancel' : 'Primary'} onPress={choose(label)}>
    {label}
  </Button>
);

/**
 * The prompt is given as a flat array mixing elements with a plain string. The elements need keys
 * because they sit in an array; the string does not.
 */
const showPrompt = () =>
  ModalPrompt.show([
    <Typography key="title" variant="HeaderS" style={styles.centred}>
      Offer your help?
    </Typography>,
    'Anna will be told, and the two of you can agree on a time.',
    <PromptAction key="cancel" _element="action" action="cancel" label="Not now" />,
    <PromptAction key="offer" _element="action" label="Offer help" />,
  ]);

/**
 * Compares with `undefined` instead of testing for a falsy value, since 0 is a valid choice: the
 * first option must give 'Chose 0', not 'Dismissed'.
 */
const offer = (params: BottomSheetParams) =>
  BottomSheet.showBottomSheetWithOptions(params, (choice) =>
    say(choice === undefined ? 'Dismissed' : `Chose ${choice}`),
  );

/**
 * `cancelButtonIndex` counts from 0 and points at the plain 'Cancel' string, the fourth entry.
 * Adding or removing an option before it means changing the number as well.
 */
const pictureOptions: BottomSheetParams = {
  title: 'Cover picture',
  subtitle: 'Everyone in the group sees it',
  leftAction: 'Reset',
  options: [
    { label: 'Take a photo', icon: Icons.Camera, actionable: true },
    {
      label: 'Choose from library',
      description: 'The last one you used',
      icon: Icons.Picture,
      selected: true,
    },
    { label: 'Remove', icon: Icons.Trash, destructive: true },
    'Cancel',
  ],
  cancelButtonIndex: 3,
};

/**
 * The person at index 1 heads the sheet and the options start with the person at index 2. A
 * reported choice of 0 therefore means `people[2]`. Pressing the header has its own handler and
 * reports no index.
 */
const nameOptions: BottomSheetParams = {
  user: { ...people[1], invited: true },
  userOnPress: () => say('Chose the profile'),
  searchable: true,
  options: people.slice(2).map(({ firstname, lastname }) => `${firstname} ${lastname}`),
};

const styles = StyleSheet.create({ note: { minHeight: 96 }, centred: { textAlign: 'center' } });
