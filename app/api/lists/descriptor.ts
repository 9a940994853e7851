import type { MethodArgs, MethodName, MethodResult } from '@protocol';

import { isRecord } from '@/utils';

import type { ListKey } from './keys';

const DEFAULT_PAGE_SIZE = 20;

export interface ListAnswer {
  items: { _id: string }[];
  total?: number;
  data?: unknown;
}

/** The server methods that answer with a list. */
export type ListMethod = {
  [Name in MethodName]: MethodResult<Name> extends ListAnswer ? Name : never;
}[MethodName];

export type ListItem<Name extends ListMethod> =
  MethodResult<Name> extends { items: (infer Item)[] } ? Item & { _id: string } : never;

export type ListMeta<Name extends ListMethod> = Partial<
  MethodResult<Name> extends { data?: infer Meta } ? NonNullable<Meta> : object
>;

/** Names one concrete list. Its type remembers the method, so that readers know the rows. */
export type CacheName<Name extends ListMethod = ListMethod> = string & { readonly method: Name };

/** An item as screens get it: it knows the list that it came from. */
export type ListRow<Name extends ListMethod> = ListItem<Name> & {
  cacheName: CacheName<Name>;
  temp?: boolean;
};

type Argument<Name extends ListMethod> = MethodArgs<Name> extends (infer Given)[] ? Given : never;

type FromProps<Props, Value> = Value | ((props: Props) => Value);

export interface DataFetchOptions<Name extends ListMethod = ListMethod, Props = void> {
  /** By this key actions reload and patch every list of the kind. */
  key: ListKey;
  name: Name;
  /** Sent with each page. When they change, the hook shows and loads another list. */
  params?: FromProps<Props, Argument<Name>>;
  /** The exact argument, or list of arguments, of a list that is not paged. */
  forceParams?: FromProps<Props, MethodArgs<Name> | Argument<Name>>;
  pageSize?: number;
  /** The route that shows the list; coming back to it reloads the list. */
  refreshOnScreen?: string;
  /** The period in ms of reloads while the screen is in front. */
  autoRefresh?: number;
  /** The delay in ms of the first load. */
  initialDelay?: number;
  shouldReloadOnUpdate?: (change: { props: Props; prevProps: Props }) => boolean;
  beforeFetch?: () => void;
  /** An answer made on the device, for a screen whose server method is not there yet. */
  dummy?: ListAnswer;
}

/** Declares a server list. The method's entry in the protocol types its parameters and rows. */
export const defineList = <Name extends ListMethod, Props = void>(
  options: DataFetchOptions<Name, Props>,
) => options;

/** A descriptor with a screen's properties filled in: all that is needed to ask the server. */
export interface ListRequest extends Pick<DataFetchOptions, 'key' | 'beforeFetch' | 'dummy'> {
  cacheName: string;
  method: ListMethod;
  /** 0 for a list that comes whole. */
  pageSize: number;
  argsFor: (page: number, pageSize: number) => unknown[];
}

export function toListRequest<Name extends ListMethod, Props>(
  options: DataFetchOptions<Name, Props>,
  props: Props,
): ListRequest {
  const { key, name: method, beforeFetch, dummy } = options;
  const fill = (value: unknown): unknown => (typeof value === 'function' ? value(props) : value);
  // The whole JSON text: with only its letters, "Åse" and "Øse" would share one list.
  const named = (identity: unknown) => {
    const text = JSON.stringify(identity);
    const cacheName = text === '{}' ? method : `${method}.${text}`;
    return { key, method, beforeFetch, dummy, cacheName };
  };

  const fixed = fill(options.forceParams);
  if (fixed) {
    const args = Array.isArray(fixed) ? fixed : [fixed];
    return { ...named(args), pageSize: 0, argsFor: () => args };
  }

  const given = fill(options.params);
  const params = Object.fromEntries(
    Object.entries(isRecord(given) ? given : {}).filter(([, value]) => value !== undefined),
  );
  const pageSize = Number(params.pageSize ?? options.pageSize ?? DEFAULT_PAGE_SIZE);
  return {
    ...named({ pageSize: options.pageSize, ...params }),
    pageSize,
    argsFor: (page, size) => [{ ...params, page, pageSize: size }],
  };
}

export const generateCacheName = <Name extends ListMethod, Props>(
  options: DataFetchOptions<Name, Props>,
  props: Props,
): CacheName<Name> => toListRequest(options, props).cacheName as CacheName<Name>;
