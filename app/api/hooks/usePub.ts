/*
 * Holds a subscription open for as long as its question stands, and reads the document from the
 * local collection. Readiness and errors pass from the subscription through `follow` into the
 * state, while changes in the collection redraw the screen through `useDocument`. When the
 * question changes, the effect lets the old subscription go and opens another.
 */
import type { PublicationArgs, PublicationDocument, PublicationName } from '@protocol';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';

import { VerboseLog } from '@/core/base/VerboseLog';
import { useUserId } from '@/core/store';
import { runAfterInteractions } from '@/utils';

import { serverClient } from '../serverClient';
import type { CallError, Collection, Subscription } from '../wire';
import { type Awaiting, hasAbsentValue } from './params';

/** The local copy of a document, whoever has subscribed to it. */
export const useDocument = <Document>(
  collection: Collection<Document>,
  id: string | null | undefined,
) => useSyncExternalStore(collection.onChange, () => collection.findOne(id));

interface PubOptions<Name extends PublicationName> {
  name: Name;
  params?: Awaiting<PublicationArgs<Name>[number]>;
  /** Where the document arrives, and its id. */
  collection: Collection<PublicationDocument<Name>>;
  id: string | null | undefined;
  skip?: boolean;
}

interface PubState {
  askedFor?: string;
  ready: boolean;
  error?: CallError;
}

const NOT_READY: PubState = { ready: false };

/** A live document: `[document, loading, error, restart]`. It waits while a parameter is absent. */
export function usePub<Name extends PublicationName>(options: PubOptions<Name>) {
  const { name, params, collection, id, skip } = options;
  const userId = useUserId();
  const isIdle = skip || !id || hasAbsentValue(params);
  // Going from one `id` to another changes nothing here: it reads another document under the same
  // subscription.
  const askedFor = isIdle ? undefined : JSON.stringify([userId, name, params]);

  const [state, setState] = useState(NOT_READY);
  const held = useRef<Subscription>(undefined);
  // Reads the current `params` without making them a dependency, so a new object with equal
  // contents doesn't subscribe again.
  const subscribe = useEffectEvent(() =>
    serverClient.subscribe(name, ...([params] as PublicationArgs<Name>)),
  );

  useEffect(() => {
    if (!askedFor) return;
    const subscription = (held.current = subscribe());

    function follow() {
      const error = subscription.error();
      if (error) VerboseLog.warn('Pub.hook', `Subscription refused: ${askedFor}`, error);
      setState({ askedFor, ready: subscription.ready(), error });
    }
    follow();
    const stopFollowing = subscription.onChange(follow);

    return () => {
      held.current = undefined;
      stopFollowing();
      setState(NOT_READY);
      // The screen keeps its document while it slides away, and its successor takes it over.
      runAfterInteractions(subscription.stop);
    };
  }, [askedFor]);

  // Returns false when no subscription is held, as while idle.
  function restart() {
    held.current?.restart();
    return held.current !== undefined;
  }

  // When the question goes from A to B, the first render still holds A's state, since effects run
  // later; without this check B would pass for ready.
  const { ready, error } = state.askedFor === askedFor ? state : NOT_READY;
  const document = useDocument(collection, isIdle || error ? undefined : id);
  // Ready without a document still counts as loading; an error ends it.
  const loading = !isIdle && !error && !(ready && document);
  return [document, loading, error, restart] as const;
}
