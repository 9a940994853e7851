/*
 * Lets someone pick people from a searchable contact list, then either adds them to an existing
 * chat or opens a new chat with them. A thread id in the route's parameters decides which of the
 * two happens. The choice is held in the outer component, so the two screens of its inner stack,
 * the roster and the list of those selected, show and change the same people. Confirming adds
 * people at once when there is a thread, and otherwise asks in a drawer before it moves on to the
 * chat.
 */
import type { Person } from '@protocol';
import { type Ref, useRef, useState } from 'react';

import { alreadyTold, defineList, useDataFetch } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { createHeaderStackNavigator, StackHeaderAction } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import type { FormInputHandle } from '@/Interface/Form';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { PeopleChoice, SearchHeader, SelectedPeople } from '@/Interface/People';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import { toggleRecord } from '@/utils';

import { threadServerActions } from '../actions';
import { NewChatPeople } from '../chat/NewChat';

const contactsList = defineList({
  key: 'User.Contacts',
  name: 'v2:users.listContacts',
  params: ({ keyword }: { keyword: string }) => ({ keyword }),
  pageSize: 40,
});

const Stack = createHeaderStackNavigator<{ Roster: undefined; Selected: undefined }>();

/**
 * Compares by id and not by object, because the people in the choice are copies made by
 * plainPerson and not the objects that the list holds.
 */
const isAmong = (people: readonly Person[], { _id }: Person) =>
  people.some((each) => each._id === _id);

/**
 * Copies four fields and drops whatever else a list record carries. The copies are also what the
 * new chat gets as a navigation parameter, so a field that is needed there has to be added here.
 */
const plainPerson = ({ _id, firstname, lastname, avatar }: Person): Person => ({
  _id,
  firstname,
  lastname,
  avatar,
});

type ChatCreateProps = ScreenProps<'ChatCreate'> | ScreenProps<'AddChatMembers'>;

/** Choosing the people of a new chat, or more people for a group chat. */
export function ChatCreate({ route }: ChatCreateProps) {
  // Both routes land here. Spreading parameters that are undefined gives an empty object, so a new
  // chat ends up without a thread id and with no participants.
  const { threadId, participants = [] } = { ...route.params } as Partial<
    ScreenProps<'AddChatMembers'>['route']['params']
  >;
  const [chosen, setChosen] = useState<Person[]>([]);
  const [processing, run] = useProcessing();
  const leave = useLeave();
  const search = useRef<FormInputHandle>(null);
  const selected = [...participants, ...chosen];

  // Goes by the state at the time of the update, so two quick taps both count. The roster adds and
  // removes with it, and the selected screen removes with it.
  function toggle(person: Person) {
    setChosen((people) => toggleRecord(people, plainPerson(person)));
  }

  // Sends the ids of everybody selected, including those who are in the chat already. If the call
  // rejects, leave is not reached, so the screen stays open with the choice intact.
  async function add(toThreadId: string) {
    await threadServerActions.addUsers(
      toThreadId,
      selected.map(({ _id }) => _id),
    );
    leave();
  }

  // Waits until the modal has closed before it opens the chat, so the two navigations don't
  // overlap.
  async function start() {
    await Navigate.closeModal();
    await Navigate.immediate('Chat', { newChat: true, participants: chosen });
  }

  function confirm() {
    if (threadId) return void run(() => add(threadId), alreadyTold);
    // Whoever adds more people finds all of them again.
    search.current?.clear();
    // The drawer gets the people chosen at this moment. Nothing is navigated until its question is
    // confirmed.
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
          <SelectedPeople
            people={selected}
            isFixed={(person) => isAmong(participants, person)}
            onRemove={toggle}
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

/**
 * The keyword is state of this component, so typing renders the roster again and not the whole
 * navigator. The parent reaches the field through the ref instead.
 */
function Roster({ search, selected, fixed, onToggle, onPressSelected }: RosterProps) {
  const [keyword, setKeyword] = useState('');
  const list = useDataFetch(contactsList, { keyword });
  return (
    <MainView>
      <SearchHeader
        ref={search}
        placeholder={__('messages.create.units.search_placeholder')}
        selected={selected}
        onSearch={setKeyword}
        onPress={onPressSelected}
      />
      <PeopleChoice
        isMultiple
        list={list}
        search={keyword}
        isSelected={(person) => isAmong(selected, person)}
        isDisabled={(person) => isAmong(fixed, person)}
        onPress={onToggle}
        emptyState={{
          title: __('messages.create.roster.empty.title'),
          body: __('messages.create.roster.empty.body'),
        }}
      />
    </MainView>
  );
}

/**
 * Hands the callback to Drawer.close instead of calling it first, so closing the drawer comes
 * before closing the modal beneath it.
 */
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
