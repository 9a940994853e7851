import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore, dataActions } from '@/core/store';

import type { ListRequest } from './descriptor';
import { removeEntries } from './entries';
import { ListLoader, type ListOwner } from './ListLoader';

/** A list that was just left is often wanted again: last week, the search before this one. */
const LINGER_TIME = 30_000;
const MAX_LINGERING_PER_KEY = 5;
/** Bounds for entries from earlier starts that no screen has asked for again. */
const MAX_ORPHANS = 50;
const MAX_ORPHAN_AGE = 7 * 24 * 60 * 60 * 1000;

interface Registration {
  loader: ListLoader;
  keys: Set<string>;
  /** Runs while nobody shows the list. */
  lingerTimer?: ReturnType<typeof setTimeout>;
}

/** By cache name, the most recently registered last. */
const registrations = new Map<string, Registration>();

export const isShown = (loader: ListLoader) => loader.owners.size > 0;

export const loaderOf = (cacheName: string) => registrations.get(cacheName)?.loader;

export const allLoaders = () => [...registrations.values()].map(({ loader }) => loader);

/** The lists under a list key, or the one with that cache name. */
export const loadersOf = (id: string) =>
  [...registrations]
    .filter(([cacheName, { keys }]) => cacheName === id || keys.has(id))
    .map(([, { loader }]) => loader);

export function dropList({ request: { cacheName } }: ListLoader) {
  clearTimeout(registrations.get(cacheName)?.lingerTimer);
  registrations.delete(cacheName);
  removeEntries([cacheName]);
}

export function dropAllEntries() {
  allLoaders().forEach((loader) => (isShown(loader) ? loader.cancel() : dropList(loader)));
  appStore.dispatch(dataActions.clearState());
}

function sweepOrphans() {
  const orphans = Object.entries(appStore.getState().data)
    .filter(([cacheName]) => !registrations.has(cacheName))
    .map(([cacheName, entry]) => ({ cacheName, age: Date.now() - (entry?.timestamp ?? 0) }))
    .sort((a, b) => a.age - b.age);
  removeEntries(
    orphans
      .filter(({ age }, rank) => rank >= MAX_ORPHANS || age > MAX_ORPHAN_AGE)
      .map(({ cacheName }) => cacheName),
  );
}

/** Makes somebody an owner of a list. Returns the function that ends it; the last one out stops. */
export function registerList(request: ListRequest, owner: ListOwner) {
  const { cacheName, key } = request;
  const registration = registrations.get(cacheName) ?? {
    loader: new ListLoader(request),
    keys: new Set(),
  };
  const { loader } = registration;

  VerboseLog.debug('DataFetch', `Register ${cacheName} under ${key}`);
  clearTimeout(registration.lingerTimer);
  registration.keys.add(key);
  loader.owners.add(owner);
  registrations.delete(cacheName);
  registrations.set(cacheName, registration);
  sweepOrphans();

  return () => {
    loader.owners.delete(owner);
    if (isShown(loader)) return;

    VerboseLog.debug('DataFetch', `Stop ${cacheName}`);
    loader.cancel();
    registration.lingerTimer = setTimeout(() => dropList(loader), LINGER_TIME);
    const lingering = loadersOf(key).filter((other) => !isShown(other));
    lingering.slice(0, -MAX_LINGERING_PER_KEY).forEach(dropList);
  };
}
