import type { PublicationContext, VisitorContext } from '../context';
import type { Backend } from '../handlers';
import { conflict, noLogin, toServerError } from '../lib/errors';
import { isSame } from '../lib/values';
import type { Line } from './line';
import { createMirror, type Documents } from './mirror';

/** A screen needs a few. */
const MOST_SUBSCRIPTIONS = 200;

type Publish = (context: PublicationContext) => Documents;

interface Subscription {
  catchUp(): void;
  /** Sends every document whole, for a client that may have emptied its collections. */
  sendInFull(): void;
  stop(): void;
  /** Stops and takes its documents back. */
  end(): void;
}

/** Over all subscriptions, so that two within one millisecond still differ. */
let lastStamp = 0;

function createStamper() {
  let last: { content: object; updatedAt: Date } | undefined;
  return <Content extends object>(content: Content, now: Date) => {
    if (!last || !isSame(last.content, content)) {
      lastStamp = Math.max(now.getTime(), lastStamp + 1);
      last = { content, updatedAt: new Date(lastStamp) };
    }
    return { ...content, updatedAt: last.updatedAt };
  };
}

/** The live documents of one connection: its subscriptions, and the login's own documents. */
export function createSubscriptions(
  backend: Backend,
  line: Line,
  viewer: () => VisitorContext,
  /** Told when the documents of nobody are due. */
  onNobody: () => void,
) {
  const { db } = backend.context();
  const createShare = createMirror(line.send);
  const running = new Map<string, Subscription>();

  function keepCurrent(compose: () => Documents, onFailure: (failure: unknown) => void) {
    const share = createShare();
    let inFull = false;
    const watcher = db.watcher(() => {
      try {
        share.show(compose(), inFull);
      } catch (failure) {
        onFailure(failure);
      }
    });
    return {
      sendInFull() {
        inFull = true;
        watcher.run();
        inFull = false;
      },
      catchUp: watcher.catchUp,
      stop: watcher.stop,
      end() {
        watcher.stop();
        share.show({});
      },
    };
  }

  const own: Subscription = keepCurrent(
    () => {
      const context = viewer();
      if (context.user) return backend.ownDocuments(context, context.user);
      onNobody();
      return {};
    },
    (failure) => console.error('Failure in the own documents:', failure),
  );

  function end(id: string) {
    running.get(id)?.end();
    running.delete(id);
  }

  function refuse(id: string, name: string, failure: unknown) {
    end(id);
    line.send({ msg: 'nosub', id, error: toServerError(failure, name) });
  }

  return {
    refuse,

    start(id: string, name: string, publish: Publish) {
      if (running.size >= MOST_SUBSCRIPTIONS && !running.has(id)) {
        throw conflict(`A connection may hold ${MOST_SUBSCRIPTIONS} subscriptions`);
      }
      const stamp = createStamper();
      const subscription = keepCurrent(
        () => {
          const context = viewer();
          const { user } = context;
          if (!user) throw noLogin();
          return publish({ ...context, user, withUpdatedAt: (doc) => stamp(doc, context.now) });
        },
        (failure) => refuse(id, name, failure),
      );
      end(id);
      running.set(id, subscription);
      subscription.sendInFull();
      if (running.has(id)) line.send({ msg: 'ready', subs: [id] });
    },

    unsubscribe(id: string) {
      end(id);
      line.send({ msg: 'nosub', id });
    },

    /** Sends at once what has changed. */
    catchUp: () => [own, ...running.values()].forEach((each) => each.catchUp()),

    /** After a login or a logout everything is composed anew, the person's own documents first. */
    restartAll: () => [own, ...running.values()].forEach((each) => each.sendInFull()),

    stopAll: () => [own, ...running.values()].forEach((each) => each.stop()),
  };
}
