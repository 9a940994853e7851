/*
 * Shows two list screens built on MainViewStaticDataList with the same MemberRow. The first keeps
 * 2,000 generated members in state, narrows them by the search text and flips a member's choice on
 * press. The second passes a fixed set of props, picked by buttons, to show sections, loading,
 * emptiness and failure.
 */
import { matching } from '@protocol/search';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { Illustration } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import {
  MainView,
  MainViewListItem,
  MainViewListSearch,
  MainViewStaticDataList,
  type RowProps,
} from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { namesOf } from '../kit';
import { people } from '../samples';

/**
 * First names advance with the index and last names only after a full round of people, so the same
 * pairing returns after people.length squared rows. With ten people, index 23 takes first name 3
 * and last name 2, and becomes member 24. An empty people would give empty names instead of an
 * error.
 */
const members = Array.from({ length: 2000 }, (_, index) => ({
  _id: `member-${index + 1}`,
  firstname: people[index % people.length]?.firstname ?? '',
  lastname: people[Math.floor(index / people.length) % people.length]?.lastname ?? '',
  number: index + 1,
  isChosen: false,
}));

type Member = (typeof members)[number];

/**
 * Splits off onPress so that what remains can be handed to Avatar as the user.
 */
function MemberRow({ onPress, ...member }: RowProps<Member>) {
  return (
    <MainViewListItem
      leftComponent={<Avatar user={member} size={40} />}
      rightComponent={
        member.isChosen ? <Icons.Checkmark color="Success" aria-label="Chosen" /> : 'Arrow'
      }
      onPress={onPress}
    >
      <Typography variant="Labels">{`${member.firstname} ${member.lastname}`}</Typography>
      <Typography variant="Mini" color="SecondaryGrey">{`Member ${member.number}`}</Typography>
    </MainViewListItem>
  );
}

/**
 * Follows MemberRow's shape: a circle of 40, the size of its avatar, beside one bar for the name.
 */
function MemberPlaceholder() {
  return (
    <PlaceholderContainer style={styles.placeholder}>
      <Placeholder style={styles.face} />
      <Placeholder style={styles.name} />
    </PlaceholderContainer>
  );
}

const nobody = {
  illustration: <Illustration.Reading width={160} height={160} />,
  title: 'Nobody here',
  body: 'People who join will show up in this list.',
};

export function LongListScreen() {
  const [rows, setRows] = useState(members);
  const [search, setSearch] = useState('');
  // Derived on each render instead of stored, so it can't fall behind rows or search.
  const found = rows.filter(
    matching(search, ({ firstname, lastname }) => [`${firstname} ${lastname}`]),
  );
  // filter keeps the same objects that rows holds, so the pressed row can be found by reference. A
  // copy of a row would match nothing and leave the choice as it was.
  const toggle = (pressed: Member) =>
    setRows(rows.map((row) => (row === pressed ? { ...row, isChosen: !row.isChosen } : row)));

  return (
    <MainViewStaticDataList
      title="Members"
      subtitle="Riverside volunteers"
      ListHeaderSupplementaryComponent={<MainViewListSearch value={search} onChange={setSearch} />}
      keyboardShouldPersistTaps="handled"
      data={found}
      total={found.length}
      ItemComponent={MemberRow}
      onPress={toggle}
      emptyState={nobody}
    />
  );
}

/**
 * The keys double as button names and as the type of the state. The slices don't overlap: members
 * 1 to 2, then 3 to 22, in line with the counts 2 and 20. Loading passes no data, total or error,
 * whereas Empty states a total of 0.
 */
const states = {
  Sections: {
    sections: [
      { title: 'Admins', count: 2, data: members.slice(0, 2) },
      { title: 'Members', count: 20, data: members.slice(2, 22) },
    ],
  },
  Loading: {},
  Empty: { total: 0 },
  Failed: { error: new Error('Refused') },
};

export function ListStatesScreen() {
  const [state, setState] = useState<keyof typeof states>('Sections');
  // The key remounts the list on each switch, so nothing it holds from one state carries over into
  // the next. The chosen props are spread before the fixed ones, so a title or emptyState added to
  // states would be overridden.
  return (
    <MainView>
      <View style={styles.choices}>
        {namesOf(states).map((name) => (
          <Button
            key={name}
            size="Small"
            variant={name === state ? 'Primary' : 'Secondary'}
            aria-pressed={name === state}
            onPress={() => setState(name)}
            style={styles.choice}
          >
            {name}
          </Button>
        ))}
      </View>
      <MainViewStaticDataList<Member>
        key={state}
        {...states[state]}
        title="List states"
        alwaysShowTitle
        ListHeaderComponent={<></>}
        ItemComponent={MemberRow}
        ItemPlaceholderComponent={MemberPlaceholder}
        emptyState={nobody}
        reloadData={() => setState('Sections')}
      />
    </MainView>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 6, paddingHorizontal: 16, paddingVertical: 8 },
  choice: { flexGrow: 1, paddingHorizontal: 4 },
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingVertical: 20,
  },
  face: { width: 40, height: 40, borderRadius: 20 },
  name: { width: '50%', height: 16 },
});
