/*
 * Demonstrates the older Lists components: a searchable people picker, two plain lists of names, a
 * page of rows and groups, and the cover field of a form. The picker holds its choice as people
 * records and builds its rows afresh from the samples, the search and that choice. The two plain
 * lists share NameRow, which receives a person's fields as its props.
 */
import { matching } from '@protocol/search';
import { useState } from 'react';
import { Avatar } from '@/Interface/Avatar';
import { FormImage } from '@/Interface/Form';
import * as Lists from '@/Interface/Lists';
import { SearchHeader } from '@/Interface/People';
import { displayName, toggleRecord } from '@/utils';
import { nothing, Section } from '../kit';
import { people, picture } from '../samples';

type Person = (typeof people)[number];

/**
 * Takes onPress and isPicked off first, so that what is left can serve as the person for
 * displayName and Avatar. isPicked sets aria-checked as it is, but is inverted for the mark,
 * because Checkmark asks whether it is empty.
 */
function PersonRow({
  onPress,
  isPicked,
  ...user
}: Lists.DataRowProps<Person & { isPicked: boolean }>) {
  return (
    <Lists.ListItem
      role="checkbox"
      aria-checked={isPicked}
      compact
      title={displayName(user)}
      leftElement={<Avatar user={user} size={40} />}
      rightElement={<Lists.Checkmark circle empty={!isPicked} />}
      onPress={onPress}
    />
  );
}

export function PickPeopleScreen() {
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<Person[]>([]);
  // Compares by _id because the rows given to the list are copies made by spreading, and a copy is
  // never equal to its source by reference.
  const isPicked = ({ _id }: Person) => picked.some((one) => one._id === _id);
  const toggle = (person: Person) => setPicked(toggleRecord(picked, person));
  // Filters before marking, so only the people found are copied. The choice is kept apart from
  // these rows: someone picked stays picked while a search hides them, and is marked again once
  // the search is cleared.
  const rows = people
    .filter(matching(search, (person) => [displayName(person)]))
    .map((person) => ({ ...person, isPicked: isPicked(person) }));

  return (
    <Lists.AppView noMargin>
      <SearchHeader
        selected={picked}
        onSearch={setSearch}
        onPress={() => setPicked([])}
        placeholder="Search members"
      />
      <Lists.DataList
        skipHeader
        loaded
        data={rows}
        ItemComponent={PersonRow}
        navigateTo={toggle}
        emptyState={{ title: 'Nobody by that name' }}
      />
    </Lists.AppView>
  );
}
PickPeopleScreen.navigationOptions = { title: 'Picking people', alwaysShowTitle: true };

const NameRow = (person: Person) => <Lists.ListItem compact title={displayName(person)} />;

export const StaticListScreen = () => (
  <Lists.StaticDataList
    headerTitle="Static list"
    data={people}
    total={people.length}
    ItemComponent={NameRow}
  />
);

export const HeaderListScreen = () => (
  <Lists.HeaderList
    headerTitle="Header list"
    data={people}
    renderItem={({ item }) => <NameRow {...item} />}
  />
);

export function OlderListsPage() {
  return (
    <Section title="Rows and blocks" bleed>
      <Lists.ListTitle title="Neighbours" description="People who live nearby" />
      <Lists.ListGroup title="Today">
        <Lists.ListItem
          label="Walking friends"
          title="Anna Berg"
          subTitle="See you at the park"
          time="14:30"
          leftElement={<Avatar user={people[0]} />}
        />
        <Lists.ListItem title="Chosen" checkmark compact />
        <Lists.ListItem title="Further" rightElement="navigate-icon" compact onPress={nothing} />
      </Lists.ListGroup>
      <Lists.Section first label="Contacts" onPress={nothing}>
        <Lists.ListActionItem onPress={nothing} />
      </Lists.Section>
    </Section>
  );
}

/**
 * One field starts empty and the other with the sample picture, so both conditions can be seen at
 * once. null stands for no picture.
 */
export function FormImagePage() {
  const [cover, setCover] = useState<string | null>(null);
  const [free, setFree] = useState<string | null>(picture);
  return (
    <Section title="The cover of a form" bleed>
      <FormImage label="Cover photo" optional value={cover} onChange={setCover} />
      <FormImage label="Any shape" freeStyle value={free} onChange={setFree} />
    </Section>
  );
}
