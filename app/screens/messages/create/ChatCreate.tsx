import type { Person } from '@protocol';
import { type Ref, useRef, useState } from 'react';

import { alreadyTold, defineList, useDataFetch } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { RadioButton } from '@/Interface/Controls';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { ListItemPlaceholder, SelectedModalItem } from '@/Interface/ListItem';
import {
  MainView,
  MainViewFlatList,
  MainViewListItem,
  MainViewStaticDataList,
} from '@/Interface/MainView';
import type { FormInputHandle } from '@/Interface/Form';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { SearchHeader } from '@/Interface/Table';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { displayName } from '@/utils';

import { threadServerActions } from '../actions';
import { NewChatPeople } from '../chat/NewChat';

const contactsList = defineList({
  key: 'User.Contacts',
  name: 'v2:users.listContacts',
  params: ({ keyword }: { keyword: string }) => ({ keyword }),
  pageSize: 40,
});

const Stack = createHeaderStackNavigator<{ Roster: undefined; Selected: undefined }>();

const isAmong = (people: readonly Person[], { _id }: Person) =>
  people.some((each) => each._id === _id);

const plainPerson = ({ _id, firstname, lastname, avatar }: Person): Person => ({
  _id,
  firstname,
  lastname,
  avatar,
});

type ChatCreateProps = ScreenProps<'ChatCreate'> | ScreenProps<'AddChatMembers'>;

/** Choosing the people of a new chat, or more people for a group chat. */
export function ChatCreate({ route }: ChatCreateProps) {
  const { threadId, participants = [] } = { ...route.params } as Partial<
    ScreenProps<'AddChatMembers'>['route']['params']
  >;
  const [chosen, setChosen] = useState<Person[]>([]);
  const [processing, run] = useProcessing();
  const leave = useLeave();
  const search = useRef<FormInputHandle>(null);
  const selected = [...participants, ...chosen];

  function toggle(person: Person) {
    if (isAmong(participants, person)) return;
    setChosen((people) =>
      isAmong(people, person)
        ? people.filter(({ _id }) => _id !== person._id)
        : [...people, plainPerson(person)],
    );
  }

  async function add(toThreadId: string) {
    await threadServerActions.addUsers(
      toThreadId,
      selected.map(({ _id }) => _id),
    );
    leave();
  }

  async function start() {
    await Navigate.closeModal();
    await Navigate.immediate('Chat', { newChat: true, participants: chosen });
  }

  function confirm() {
    if (threadId) return void run(() => add(threadId), alreadyTold);
    // Whoever adds more people finds all of them again.
    search.current?.clear();
    Drawer.open(<ConfirmDrawer people={chosen} onConfirm={() => void start()} />);
  }

  const title = __(threadId ? 'messages.group.settings.add_people' : 'system.new_message');
  return (
    <Stack.Navigator screenOptions={{ title, alwaysShowTitle: true, border: true }}>
      <Stack.Screen
        name="Roster"
        options={
          {
            leftComponent: (
              <StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>
            ),
            rightComponent: (
              <StackHeaderAction
                bold
                disabled={selected.length === 0}
                processing={processing}
                onPress={confirm}
              >
                {__('system.confirm')}
              </StackHeaderAction>
            ),
          } as object
        }
      >
        {({ navigation }) => (
          <Roster
            search={search}
            selected={selected}
            fixed={participants}
            onToggle={toggle}
            onPressSelected={() => navigation.navigate('Selected')}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Selected">
        {() => (
          <MainViewFlatList
            skipHeader
            data={selected}
            keyExtractor={({ _id }) => _id}
            renderItem={({ item, index }) => (
              <SelectedModalItem
                {...item}
                first={index === 0}
                last={index === selected.length - 1}
                onPress={isAmong(participants, item) ? undefined : () => toggle(item)}
              />
            )}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}

interface RosterProps {
  search: Ref<FormInputHandle>;
  selected: Person[];
  /** Who is in the chat already. */
  fixed: Person[];
  onToggle: (person: Person) => void;
  onPressSelected: () => void;
}

function Roster({ search, selected, fixed, onToggle, onPressSelected }: RosterProps) {
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(contactsList, { keyword });
  const rows = list.data.map((person) => ({
    ...person,
    isSelected: isAmong(selected, person),
    disabled: isAmong(fixed, person),
  }));
  return (
    <MainView>
      <SearchHeader
        ref={search}
        placeholder={__('messages.create.units.search_placeholder')}
        selected={selected}
        onSearch={setKeyword}
        onPress={onPressSelected}
      />
      <MainViewStaticDataList
        skipHeader
        list={list}
        data={rows}
        keyboardShouldPersistTaps="handled"
        ItemComponent={RosterRow}
        ItemPlaceholderComponent={ListItemPlaceholder}
        onPress={onToggle}
        emptyState={{
          title: __('messages.create.roster.empty.title'),
          body: __('messages.create.roster.empty.body'),
        }}
      />
    </MainView>
  );
}

type RosterRowProps = Person & { isSelected: boolean; disabled: boolean; onPress?: () => void };

function RosterRow({ isSelected, disabled, onPress, ...person }: RosterRowProps) {
  const name = displayName(person);
  const press = disabled ? undefined : onPress;
  return (
    <MainViewListItem
      leftComponent={<Avatar user={person} size={32} />}
      rightComponent={
        <RadioButton
          indicator="Checkmark"
          aria-label={name}
          value={isSelected}
          disabled={disabled}
          onPress={press}
        />
      }
      onPress={press}
    >
      <Typography variant="Labels">{name}</Typography>
    </MainViewListItem>
  );
}

const ConfirmDrawer = ({ people, onConfirm }: { people: Person[]; onConfirm: () => void }) => (
  <QuestionDrawer
    title={__('system.start_chat_with')}
    titleVariant="Small"
    action={__('system.start_chat')}
    cancel={__('system.add_more_users')}
    onConfirm={() => Drawer.close(onConfirm)}
  >
    <NewChatPeople people={people} />
  </QuestionDrawer>
);
