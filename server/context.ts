// What features are written against.
import type {
  BadgeName,
  BadgeValues,
  CompositionNode,
  MessageRecord,
  MethodName,
  MethodResult,
  Methods,
  PublicationDocument,
  PublicationName,
  Publications,
  RestCalls,
  RestName,
  RestResult,
} from '@protocol';
import type { z } from 'zod';
import type { HttpRequest, Reply } from './http/routes';
import type { Outbox } from './outside/outbox';
import type { Settings } from './settings';
import type { CardContent, NewsSubject, Store, StoredThread, StoredUser } from './store';

export interface Context {
  db: Store;
  settings: Settings;
  outbox: Outbox;
  features: readonly Feature[];
  /** One moment for the whole call. Nothing else asks for the time. */
  now: Date;
}

export interface VisitorContext extends Context {
  /** As the call found them. */
  user: StoredUser | undefined;
}

export interface UserContext extends Context {
  user: StoredUser;
}

/** The connection that a method came in on. */
export interface Caller {
  /** Where the client calls from. */
  address: string;
  /** The id of its stored login. */
  loginId: string | undefined;
  /** Once the call has succeeded, the connection belongs to this login, or to none. */
  switchLogin(loginId: string | undefined): void;
}

/** What a method gets besides the context of its access. */
export interface MethodExtras {
  caller: Caller;
  /**
   * The id for something that the call makes; the parts tell several apart. It is random, unless the
   * call brought a seed: then the same person's next try with that seed gets the same id.
   */
  newId(...parts: (string | number)[]): string;
}

export interface PublicationContext extends UserContext {
  /** Adds an `updatedAt` that is new at each subscription and then moves only with the content. */
  withUpdatedAt<Content extends object>(content: Content): Content & { updatedAt: Date };
}

type ContextFor<Entry> = Entry extends { access: 'user' } ? UserContext : VisitorContext;

/**
 * Work runs as one transaction, and so cannot wait. Work that has to wait for something outside is
 * async, writes nothing, and answers with the function that finishes it in a transaction.
 */
export type Outcome<Result, Given = Context> = Result | Promise<(context: Given) => Result>;

type MethodContext<Name extends MethodName> = ContextFor<Methods[Name]> & MethodExtras;

export type MethodHandlers = {
  [Name in MethodName]?: (
    context: MethodContext<Name>,
    ...args: z.output<Methods[Name]['args']>
  ) => Outcome<MethodResult<Name>, MethodContext<Name>>;
};

/** Each gives the document for one viewer, or throws; it runs again when what it read changes. */
export type PublicationHandlers = {
  [Name in PublicationName]?: (
    context: PublicationContext,
    ...args: z.output<Publications[Name]['args']>
  ) => PublicationDocument<Name>;
};

export type RestHandlers = {
  [Name in RestName]?: (
    context: ContextFor<RestCalls[Name]>,
    input: z.output<RestCalls[Name]['input']>,
  ) => RestResult<Name>;
};

/** What one feature tells the others, inside the transaction in which it happens. */
interface Happenings {
  /** What was waiting for the temporary user now belongs to the account. */
  numberClaimed: { tempUserId: string; userId: string };
  /** Told first, while the person's memberships and data are still there. */
  personDeleted: { userId: string };
  enteredUnit: { teamId: string; userId: string };
  /** A member has become the unit's admin, or is none any more. */
  adminChanged: { teamId: string; userId: string };
  /** `teamId` is null for an owner. */
  enteredGroup: { groupId: string; userId: string; teamId: string | null };
  /** Told afterwards, when the membership is gone. */
  leftUnit: { teamId: string; userId: string; isRemoved: boolean };
  /** One way of being in the group has ended; `teamId` is null for the owner role. */
  leftGroup: { groupId: string; userId: string; teamId: string | null };
  /** The last way has ended. Who `isRemoved` was sent away, and not just the unit they came through. */
  goneFromGroup: { groupId: string; userId: string; isRemoved: boolean };
  /** Leads a group or a unit now, since nobody else was left who did. */
  tookOver: { userId: string } & ({ groupId: string } | { teamId: string });
}

/** A post, a help request, an event, a group or a message, as one person sees it. */
export interface Item {
  /** Missing for the kinds that take no comments. */
  comments?: {
    canView: boolean;
    canWrite: boolean;
    /** May delete those of others. */
    canModerate: boolean;
    /** Looks after the place where it stands, and so reads everybody, blocked or not. */
    leads: boolean;
    /** The heading and the app address for those who are told of a new one. */
    title: string | null;
    href: string;
  };
  createdBy: string;
  /** Its author has blocked them: they add and change nothing there, and delete at most. */
  isReadOnly?: boolean;
}

/** What features that deal with items of all kinds need of one kind. */
export interface ItemKind {
  /** Nothing when it is missing or the person may not see it. */
  find(context: Context, itemId: string, userId: string): Item | undefined;
  /** For kinds that can tell sooner about many whether the person sees them. */
  sight?(context: Context, userId: string): (itemId: string) => boolean;
  /** The number that a group shows this person for the kind. */
  countIn?(context: Context, groupId: string, userId: string): number;
}

export interface Route {
  /** "GET" answers HEAD too. */
  method: 'GET' | 'POST' | 'ANY';
  /** ":name" stands for one segment, "*name" for all that is left. A slash at the end is ignored. */
  path: string;
  /** Which pages may read the answer in a browser: any, those of the settings, or none. */
  origins: 'any' | 'app' | 'none';
  /** May throw a refusal. It runs outside any transaction: to write, open one. */
  handle(context: Context, request: HttpRequest): Reply | Promise<Reply>;
}

/** What a conversation shows of the help request that it is about. */
export interface ThreadTopic {
  groupId: string;
  /** The line under the chat's header. */
  bar: CompositionNode;
  /** What a list adds to the last message. */
  rowDetails: CompositionNode[];
}

/** How a conversation shows its help request and the agreement on it, each to `context.user`. */
export interface ThreadTopics {
  /** Nothing for those who do not see the help request. */
  find(context: UserContext, thread: StoredThread): ThreadTopic | undefined;
  card(
    context: UserContext,
    thread: StoredThread,
    content: CardContent,
  ): Pick<MessageRecord, 'body' | 'body2'>;
  /** A card in the few words that the row of a list has room for. */
  cardText(context: UserContext, content: CardContent): string;
}

export interface Feature {
  methods?: MethodHandlers;
  publications?: PublicationHandlers;
  rest?: RestHandlers;
  /** HTTP that is not JSON by the contract: pages, pictures, redirects. */
  routes?: Route[];
  items?: { [Type in NewsSubject['itemType']]?: ItemKind };
  badges?: { [Name in BadgeName]?: (context: UserContext) => BadgeValues[Name] };
  /** Runs as the server starts and then every minute, as one transaction. */
  everyMinute?(context: Context): void;
  threadTopics?: ThreadTopics;
  on?: { [Name in keyof Happenings]?: (context: Context, what: Happenings[Name]) => void };
}

export function announce<Name extends keyof Happenings>(
  context: Context,
  name: Name,
  what: Happenings[Name],
) {
  for (const feature of context.features) feature.on?.[name]?.(context, what);
}

export const kindOf = ({ features }: Context, type: NewsSubject['itemType']) =>
  features.findLast(({ items }) => items?.[type])?.items?.[type];

/** Nothing where no feature fills it. */
export const badgeOf = <Name extends BadgeName>(context: UserContext, name: Name) =>
  context.features.findLast(({ badges }) => badges?.[name])?.badges?.[name]?.(context);

export const threadTopicsOf = ({ features }: Context) =>
  features.findLast(({ threadTopics }) => threadTopics)?.threadTopics;

/** Compare with the time through this, and a publication runs again when the answer changes. */
export function hasPassed({ db, now }: Context, date: Date) {
  if (date > now) db.rerunAt(date);
  return date <= now;
}
