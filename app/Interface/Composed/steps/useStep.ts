import {
  useNavigation,
  useRoute,
  type NavigationProp,
  type RouteProp,
} from '@react-navigation/native';

export interface StepParams {
  isFullscreenModal: true;
  isModal: true;
  /** Those of the action that opened the steps. */
  params?: object;
  /** Set on a step that was reached from another. */
  hasPrevious?: boolean;
  /** A step's choice writes these three. */
  selected?: (string | { _id: string })[];
  valid?: boolean;
  scrollable?: boolean;
  /** What is typed into the search field of a step's choice. */
  searchValue?: string;
}

export type StepRoutes = Record<string, StepParams>;

/** The full-screen step that the caller is drawn in. */
export function useStep() {
  const { params } = useRoute<RouteProp<StepRoutes>>();
  return { params, navigation: useNavigation<NavigationProp<StepRoutes>>() };
}
