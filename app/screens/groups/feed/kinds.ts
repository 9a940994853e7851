import { NavigationContext, StackActions } from '@react-navigation/native';
import { use } from 'react';

import { Navigate, type RouteParams } from '@/navigation';

/** What feeds are made of, in the order in which shortcuts and buttons name it. */
export const feedKinds = [
  { kind: 'requests', title: 'system.requests' },
  { kind: 'events', title: 'nav.events' },
  { kind: 'notices', title: 'notices.title' },
] as const;

export type FeedKind = (typeof feedKinds)[number]['kind'];

type ListParams = RouteParams<'Requests'> & RouteParams<'Events'> & RouteParams<'Notices'>;

/** Gives the way from a feed to the whole list of one kind. */
export function useOpenList() {
  const navigation = use(NavigationContext);

  return (kind: FeedKind, params?: ListParams) => {
    // Always a new screen: a list of events further down the stack may be another group's.
    if (kind === 'events') navigation?.dispatch(StackActions.push('Events', params));
    else void Navigate.to(kind === 'requests' ? 'Requests' : 'Notices', params);
  };
}
