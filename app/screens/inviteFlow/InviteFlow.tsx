import { useNavigation, useRoute } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { createContext, type ReactNode, use } from 'react';

import { useDispatch, useSelector } from '@/core/store';
import type { SelectedPerson } from '@/Interface/ListItem';
import { toggleRecord } from '@/utils';

/** Somebody who is to be invited: typed in, of the phone's contacts, or of a unit. */
export type Invitee = SelectedPerson;

/** Where the people come from. */
export type InviteFlowType = 'CUSTOM' | 'CONTACTS' | 'UNIT';

/** Whom the person has chosen so far. */
interface InviteFlowSelection {
  selected: readonly Invitee[];
  /** Chooses somebody, or takes them out again. */
  toggle: (person: Invitee) => void;
  replace: (people: Invitee[]) => void;
  clear: () => void;
}

interface InviteFlow extends InviteFlowSelection {
  /** The unit or the group that the invitations are for. */
  entityId: string;
  config: {
    /** What the people are invited as. */
    role: 'member' | 'admin' | 'owner';
  };
}

const CurrentFlow = createContext<(InviteFlow & { count: number }) | undefined>(undefined);

/** Tells the steps inside it for what and as what they invite, and who is chosen. */
export const InviteFlowProvider = ({ children, ...flow }: InviteFlow & { children: ReactNode }) => (
  <CurrentFlow value={{ ...flow, count: flow.selected.length }}>{children}</CurrentFlow>
);

export function useInviteFlow() {
  const flow = use(CurrentFlow);
  if (!flow) throw new Error('useInviteFlow must be used within InviteFlowProvider');
  return flow;
}

interface InviteeList {
  /** Reads the list from the store ... */
  listSelector: (root: object) => readonly Invitee[];
  /** ... and replaces it. */
  listAction: (people: Invitee[]) => UnknownAction;
}

const noList: (root: object) => readonly Invitee[] | undefined = () => undefined;

/**
 * Several people, in the order of choosing, whom the store keeps between the steps; without a list
 * one person, whom the step's own route keeps as `member`.
 */
export function useInviteFlowSelection(list?: InviteeList) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { member }: { member?: Invitee } = useRoute().params ?? {};
  const listed = useSelector(list?.listSelector ?? noList);
  const selected = listed ?? (member ? [member] : []);

  function replace(people: Invitee[]) {
    if (list) dispatch(list.listAction(people));
    else navigation.setParams({ member: people[0] });
  }
  const toggle = (person: Invitee) => replace(list ? toggleRecord(selected, person) : [person]);
  return { selected, toggle, replace, clear: () => replace([]) };
}
