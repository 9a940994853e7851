/*
 * Loads the request named in the route and shows it, with its title and menu in the navigation
 * header. What useRequest returns goes through LiveRecord, which hands the record on to
 * RequestScreen. If the record names a replacement, the route gets the new id and loading starts
 * over with it.
 */
import type { RequestRecord } from '@protocol';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';

import { alreadyTold, coreApiActions, Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';
import { LiveRecord } from '@/Interface/States';
import type { ScreenProps } from '@/navigation';

import { RequestMenu } from './menu/RequestMenu';
import { RequestPlaceholder } from './RequestPlaceholder';
import { RequestScreen } from './RequestScreen';
import { useRequest } from './useRequest';

/** One help request. A link may hand the open screen another one. */
export function Request(props: ScreenProps<'Request'>) {
  // The key remounts the loader when the id changes, so state below it, such as the selected tab,
  // starts afresh.
  return <RequestLoader key={props.route.params._id} {...props} />;
}

function RequestLoader({ route: { params }, navigation }: ScreenProps<'Request'>) {
  const [found, isLoading, ...rest] = useRequest(params._id);
  useTrackingWhenFocused(Tracking.RequestDetailsViewed);
  useSeenMark(found);

  const successorId = found?.newRequestId?.replace;
  useEffect(() => {
    if (successorId) navigation.setParams({ _id: successorId });
  }, [navigation, successorId]);
  // Once a successor is known the old record is withheld and reported as loading, so its content
  // is not drawn during the switch.
  const request = successorId ? undefined : found;

  useLayoutEffect(() => {
    const header = {
      title: request?.title,
      rightComponent: request && (() => <RequestMenu request={request} />),
    } satisfies HeaderOptions;
    navigation.setOptions(header);
  }, [navigation, request]);

  return (
    <LiveRecord
      record={[request, isLoading || !!successorId, ...rest]}
      refusal={__('requests.details.error.general.title')}
      Placeholder={RequestPlaceholder}
    >
      {(shown) => <RequestScreen request={shown} />}
    </LiveRecord>
  );
}

/** A request that was opened behind another screen counts as seen once it comes to the front. */
function useSeenMark(request?: RequestRecord) {
  const isFocused = useIsFocused();
  // Losing focus turns this into undefined, so coming back to a request that is still unseen runs
  // the effect again.
  const unseenId = request?.seenByUser === false && isFocused ? request._id : undefined;
  useEffect(() => {
    // After a failure it stays unseen until the next visit.
    if (unseenId) coreApiActions.seen('Requests', unseenId).catch(alreadyTold);
  }, [unseenId]);
}
