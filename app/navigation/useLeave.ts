import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/** Removes the owner's own route at once: never another that has come over it, and never two. */
export function useLeave() {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () =>
    navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key });
}
