/*
 * Sorts the elements in the route's parameters by their own properties and lays them out in a
 * drawer sheet. Loose text and other content come first in the body, the actions follow in reverse
 * order, and the first cancel element goes to the footer, which gets its dividing line only then.
 */
import { Children, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { DrawerContentView, DrawerFooter } from './DrawerParts';
import { DrawerSheet } from './DrawerSheet';

/** A drawn element carries the tag that it came from, and its attributes, as properties. */
function kindOf(element: ReactNode) {
  // Strings and numbers have no props, so they must be told apart before the props are read.
  if (!isValidElement<{ _element?: string; action?: string }>(element)) return 'text';
  if (element.props._element !== 'action') return 'content';
  return element.props.action === 'cancel' ? 'cancel' : 'action';
}

/** A prompt that the server composed: its content, its actions last first, and Cancel below. */
export function ModalPromptScreen({ route }: ScreenProps<'ModalPrompt'>) {
  const styles = useStyles(themed);
  // `toArray` drops null and booleans and gives each element a key, which the filtered and
  // reversed lists below rely on.
  const elements = Children.toArray(route.params.elements);
  const cancel = elements.find((element) => kindOf(element) === 'cancel');
  // `filter` has made a new array, so `reverse` leaves `elements` in order: a, b becomes b, a.
  const actions = elements.filter((element) => kindOf(element) === 'action').reverse();
  // A second cancel element is in neither group, so it is drawn here.
  const content = elements.filter((element) => element !== cancel && !actions.includes(element));

  return (
    <DrawerSheet tint="card" type="success" handler>
      <DrawerContentView style={styles.content}>
        {content.map((element, index) =>
          kindOf(element) === 'text' ? (
            <Typography key={index} style={styles.text}>
              {element}
            </Typography>
          ) : (
            element
          ),
        )}
        {actions.length > 0 && <View style={styles.actions}>{actions}</View>}
      </DrawerContentView>
      <DrawerFooter style={!!cancel && styles.footer}>{cancel}</DrawerFooter>
    </DrawerSheet>
  );
}

const themed = createStyles(({ theme }) => ({
  content: { paddingBottom: 4 },
  text: { textAlign: 'center' },
  actions: { marginTop: 16 },
  footer: { marginTop: 8, borderTopWidth: 1, borderColor: theme.main.borderColor },
}));
