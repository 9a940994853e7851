/*
 * Lists 2,000 people as checkbox rows in a MainViewFlatList, with the members held in the page's
 * state. A press passes the row's _id up to toggle, which replaces that one member and gives the
 * list a new array.
 */
import { useState } from 'react';
import { RadioButton } from '@/Interface/Controls';
import { ListUserItem, type ListUser } from '@/Interface/ListItem';
import { MainViewFlatList } from '@/Interface/MainView';
import { people } from '../samples';

interface Member extends ListUser {
  _id: string;
  isChosen: boolean;
}

const crowd = Array.from({ length: 2000 }, (_, index) => ({
  _id: String(index + 1),
  firstname: people[index % people.length]?.firstname,
  lastname: people[Math.floor(index / people.length) % people.length]?.lastname,
  isChosen: false,
}));

/**
 * The row itself carries the checkbox role and state, so the RadioButton is hidden from assistive
 * technology and the choice isn't announced twice.
 */
function MemberRow({ member, onToggle }: { member: Member; onToggle: (id: string) => void }) {
  return (
    <ListUserItem
      user={member}
      role="checkbox"
      aria-checked={member.isChosen}
      extendAccessibilityLabel={`member ${member._id}`}
      rightComponent={<RadioButton aria-hidden indicator="Checkmark" value={member.isChosen} />}
      onPress={() => onToggle(member._id)}
    >
      {`Member ${member._id}`}
    </ListUserItem>
  );
}

export function ManyRowsPage() {
  const [members, setMembers] = useState<Member[]>(crowd);
  // The updater works from the latest state, so a row still holding an earlier toggle can't undo
  // other choices. Members that weren't pressed keep their object, so their rows receive an
  // unchanged member.
  const toggle = (id: string) =>
    setMembers((all) =>
      all.map((one) => (one._id === id ? { ...one, isChosen: !one.isChosen } : one)),
    );

  return (
    <MainViewFlatList
      testID="many-rows"
      title="2,000 people"
      data={members}
      keyExtractor={({ _id }) => _id}
      renderItem={({ item }) => <MemberRow member={item} onToggle={toggle} />}
    />
  );
}
