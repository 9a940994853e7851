import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';

import { latePart } from '@/core/base/latePart';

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

/** A feature's `screens.ts` calls this. A screen's module first runs when its route is opened. */
export function registerScreens(added: Screens) {
  Object.assign(screens, added);
}

export const findScreen = (name: ScreenName) =>
  screens[name]?.() as ScreenComponent<AnyScreenProps> | undefined;

let load: () => Promise<unknown> = async () => {};

/** For a browser, which fetches most screens after it has drawn the first. `load` registers them. */
export function registerScreensLater(loadScreens: typeof load) {
  load = loadScreens;
}

/** All screens: once they are there, each can be had by its name. */
export const allScreens = latePart('the screens', async () => {
  await load();
  return function screenNamed(name: ScreenName) {
    const screen = findScreen(name);
    if (!screen) throw new Error(`No feature has registered the screen ${name}`);
    return screen;
  };
});
