import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { Platform } from 'react-native';

import { runAfterInteractions } from '@/utils';

import type { RouteName, RouteParamList } from './routes';

/**
 * Header parts are called `leftComponent` and `rightComponent`: the phone's own stack calls the other
 * two as functions, whatever they hold.
 */
type ScreenOptions = object & {
  headerLeft?: never;
  headerRight?: never;
  /** Keeps a function from passing as an object. */
  call?: never;
};

type Navigator = NativeStackNavigationProp<ParamListBase>;

/** What a screen, and its `navigationOptions` function, is given. */
export interface ScreenProps<Name extends RouteName> {
  navigation: Omit<Navigator, 'setOptions'> & {
    setOptions<Options extends ScreenOptions>(options: Options): void;
  };
  route: RouteProp<RouteParamList, Name>;
}

/** Options with texts take the form of a function, so that they follow the language. */
export type ScreenComponent<Props> = ((props: Props) => ReactNode) & {
  navigationOptions?: ScreenOptions | ((props: Props) => ScreenOptions);
};

type PropsByName = { [Name in RouteName]: ScreenProps<Name> } & {
  /** What the route "Event" shows to a visitor. */
  EventNotOnboarded: ScreenProps<'Event'>;
};

export type ScreenName = keyof PropsByName;

type Screens = { [Name in ScreenName]?: () => ScreenComponent<PropsByName[Name]> };

/** A navigator hands each route its own parameters without knowing their types. */
export type AnyScreenProps = Record<'navigation' | 'route', unknown>;

// Not `Screens`: comparing the properties of all screens with each other takes the compiler long.
const screens: { [Name in ScreenName]?: () => unknown } = {};

/** A feature's door calls this. A screen's module is first loaded when its route is opened. */
export function registerScreens(added: Screens) {
  Object.assign(screens, added);
}

const fetchers: { [Name in ScreenName]?: () => Promise<void> } = {};
const presentations: { [Name in ScreenName]?: 'transparentModal' } = {};

/**
 * For what few people open: a browser fetches these screens with the first of them. `load` imports
 * one module that exports them all, since what two such modules share is loaded at the start.
 * A phone can't change how a screen is presented once it has come.
 */
export function registerScreensLater<Name extends ScreenName>(
  names: readonly Name[],
  load: () => Promise<{ [Each in Name]: ScreenComponent<PropsByName[Each]> }>,
  presentation?: 'transparentModal',
) {
  async function fetch() {
    const loaded = await load();
    for (const name of names) screens[name] = () => loaded[name];
  }
  for (const name of names) {
    fetchers[name] = fetch;
    presentations[name] = presentation;
  }
  // A phone has them at hand, so they open at once like all others.
  if (Platform.OS !== 'web') runAfterInteractions(() => void fetch());
}

/** The way to get a screen that is fetched with its first use. */
export const screenFetcher = (name: ScreenName) => fetchers[name];

export const findScreen = (name: ScreenName) =>
  screens[name]?.() as ScreenComponent<AnyScreenProps> | undefined;

export const presentationOf = (name: ScreenName) => presentations[name];
