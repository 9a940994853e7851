/*
 * Picks the foot of a card from the tree of elements that the server sends with a request. The
 * renderers map each element name to a component: the offers element keeps only its actions, and
 * an action becomes a button or a row by its icon. At each level where nothing usable is found,
 * SeeDetails takes the place, so the foot isn't left empty.
 */
import type { ServerComposition } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import {
  type ComposedProps,
  elementsOf,
  NullRenderer,
  useModalAction,
  useServerComposition,
} from '@/Interface/Composed';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';

/**
 * An offer draws nothing here because CardRequestStatus shows it as a chip from the same tree.
 */
const renderers = {
  offers: Actions,
  action: Action,
  offer: NullRenderer,
  authors: NullRenderer,
  user: NullRenderer,
};

/**
 * One shared array, so that a card without a summary passes the same reference at each render.
 */
const NO_ELEMENTS: ServerComposition['elements'] = [];

/** The foot of the card: what the server offers the reader to do, else the way to the details. */
export function CardRequestAction({ statusSummary }: { statusSummary?: ServerComposition }) {
  return useServerComposition(statusSummary?.elements ?? NO_ELEMENTS, renderers) ?? <SeeDetails />;
}

/**
 * Children other than actions are dropped, and a tree with offers but no action still gets its
 * foot.
 */
function Actions({ children }: ComposedProps) {
  const actions = elementsOf(children, 'action');
  return actions.length > 0 ? actions : <SeeDetails />;
}

function Action(props: ComposedProps & { icon?: string }) {
  const { icon, children } = props;
  // Called ahead of the branches on icon, since hooks have to run in the same order at each
  // render.
  const { action, processingState: processing } = useModalAction(props);

  if (icon === 'request') {
    return (
      <Button
        variant="Quaternary"
        leftComponent={<Icons.Wave />}
        processing={processing}
        onPress={action}
        style={styles.button}
      >
        {children}
      </Button>
    );
  }
  // An action with another icon, or with none, isn't offered as a button.
  if (icon !== 'contact') return <SeeDetails />;

  return (
    <TouchablePush scale={0.98} processing={processing} onPress={action} style={styles.row}>
      <Icons.Message size={20} color="AlmostBlack" />
      <Typography variant="DescriptionSemibold" style={styles.text}>
        {children}
      </Typography>
      <Icons.Arrow direction="Right" size={20} color="AlmostBlack" />
    </TouchablePush>
  );
}

/** No button of its own: a tap on it is a tap on the card. */
function SeeDetails() {
  return (
    <View style={styles.row}>
      <Typography variant="DescriptionSemibold" color="ActionBlue" style={styles.text}>
        {__('system.see_details')}
      </Typography>
      <Icons.Arrow direction="Right" size={20} color="ActionBlue" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32, borderRadius: 8 },
  text: { flex: 1 },
  button: { marginVertical: 8 },
});
