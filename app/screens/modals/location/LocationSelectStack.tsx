/*
 * Joins the search and the map preview in a stack of their own, inside the one route that the
 * caller opened. Both screens save through the same function, and going back from the map returns
 * to the search, which stays mounted with its text and choice.
 */
import type { MongoLocation } from '@protocol';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { type ScreenProps, useLeave } from '@/navigation';

import { LocationSearch } from './LocationSearch';
import { LocationSelectPreview } from './LocationSelectPreview';

const Stack = createNativeStackNavigator<{
  LocationSearch: undefined;
  /**
   * The place travels as a route parameter, so the preview needs no state shared with the search.
   */
  LocationSelectPreview: { selected: MongoLocation };
}>();

/** Choosing a place: the search, and the map on which a choice may first be looked at. */
export function LocationSelectStack({ route: { params } }: ScreenProps<'LocationSelect'>) {
  const leave = useLeave();
  // The caller gets the location before the route is left; onChange may be absent, and then this
  // only leaves.
  function save(location: MongoLocation) {
    params.onChange?.(location);
    leave();
  }

  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
      <Stack.Screen name="LocationSearch">
        {({ navigation }) => (
          <LocationSearch
            params={params}
            onPreview={(selected) => navigation.navigate('LocationSelectPreview', { selected })}
            onSave={save}
            onCancel={leave}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="LocationSelectPreview">
        {({ route, navigation }) => (
          <LocationSelectPreview
            selected={route.params.selected}
            onSave={save}
            onBack={navigation.goBack}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
