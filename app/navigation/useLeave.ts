import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

/**
 * Removes the owner's own route at once: never another that has come over it, and never two. Of a
 * flow's last step `steps` removes those before it too.
 */
export function useLeave(steps = 1) {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () =>
    navigation.dispatch({
      ...StackActions.pop(steps),
      source: key,
      target: navigation.getState()?.key,
    });
}
