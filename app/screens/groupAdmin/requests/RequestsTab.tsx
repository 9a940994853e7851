/*
 * Shows the requests of one state as a tab, grouped under the units they are addressed to. The
 * state picks the list to fetch and the texts for an empty one, and is copied onto each row so
 * that RequestItem knows which buttons to offer. The flat list from the server goes through byUnit
 * on each render, and the sections it returns feed UnitHeading and RequestItem.
 */
import type { JoinRequestRow, ShortUnit } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import type { ScrollValue } from '@/Interface/Header';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import { MainViewStaticDataList, MainViewTab } from '@/Interface/MainView';
import { Blur } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

import { requestLists, type RequestState } from './data';
import { RequestItem } from './RequestItem';

interface RequestsTabProps {
  groupId: string;
  state: RequestState;
  active: boolean;
  animatedValue: ScrollValue;
}

/**
 * The const assertion keeps the literal types, so the translation key built from them can be
 * checked. NEW becomes 'groups.membership_request.new_list.empty', to which '.title' and '.body'
 * are added.
 */
const emptyTexts = {
  NEW: 'new_list',
  ACCEPTED: 'accepted_list',
  REJECTED: 'rejected_list',
} as const;

export function RequestsTab({ groupId, state, active, animatedValue }: RequestsTabProps) {
  const list = useDataFetch(requestLists[state], { groupId });
  const texts = `groups.membership_request.${emptyTexts[state]}.empty` as const;

  return (
    <MainViewTab active={active}>
      <MainViewStaticDataList
        skipHeader
        {...{ list, animatedValue }}
        sections={byUnit(list.data.map((request) => ({ ...request, state })))}
        SectionComponent={UnitHeading}
        ItemComponent={RequestItem}
        ItemPlaceholderComponent={Placeholder}
        emptyState={{ title: __(`${texts}.title`), body: __(`${texts}.body`) }}
      />
    </MainViewTab>
  );
}

/** One section for each unit that would let people in, in the order of their first requests. */
function byUnit<Request extends JoinRequestRow>(requests: readonly Request[]) {
  // A Map keeps a key at the place where it was first set. Requests for units A, B, A give the
  // sections A, with the first and third request, and B, with the second.
  const units = new Map(requests.map(({ team }) => [team._id, team]));
  // Filtering keeps the order of the requests within a section. No section is empty, as each unit
  // comes from a request.
  return [...units.values()].map((unit) => ({
    key: unit._id,
    unit,
    data: requests.filter(({ team }) => team._id === unit._id),
  }));
}

const UnitHeading = ({ unit }: { unit: ShortUnit }) => (
  <View style={styles.heading}>
    <Blur />
    <Avatar unit={unit} size={16} />
    <Typography role="heading" aria-level={2} variant="Labels" style={styles.name}>
      {unit.name}
    </Typography>
  </View>
);

const Placeholder = () => <ListItemPlaceholder variant="Table" />;

/**
 * flexShrink lets a long unit name give way within the row instead of pushing past its edge.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  name: { flexShrink: 1 },
});
