/*
 * Draws the boxes found in a request's tree as raised surfaces with text and buttons. The
 * renderers tell useRequestTree which component draws which kind of element, and elementsOf then
 * picks the boxes out of the result. A button runs the action that useModalAction derives from its
 * props.
 */
import type { RequestRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { Button, type ButtonVariant } from '@/Interface/Button';
import { type ComposedProps, elementsOf, useModalAction } from '@/Interface/Composed';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';

import { ActionIcon, drawing, useRequestTree } from './tree';

const renderers = drawing({ box: Box, body: Body, action: BoxAction });

/** What the server asks of the viewer, in boxes of their own. */
export function RequestBoxes({ request }: { request: RequestRecord }) {
  const { children } = useRequestTree(request, renderers);
  const boxes = elementsOf(children, 'box');
  // Without boxes this gives false, which React skips. An empty View would still take up a gap in
  // the surrounding list.
  return boxes.length > 0 && <View style={styles.boxes}>{boxes}</View>;
}

function Box({ children }: ComposedProps) {
  return (
    <Surface variant="Elevated" style={styles.box}>
      {children}
    </Surface>
  );
}

function Body({ children }: ComposedProps) {
  return <Typography variant="Description">{children}</Typography>;
}

/**
 * Button looks by the mode given in the tree. An unknown or missing mode finds no entry, and
 * Button then gets no variant.
 */
const variants: Partial<Record<string, ButtonVariant>> = {
  positive: 'Success',
  negative: 'Error',
  primary: 'Primary',
  action: 'Primary',
  reversedLight: 'Quaternary',
};

function BoxAction(props: ComposedProps & { mode?: string; icon?: string }) {
  const { mode = '', icon, children } = props;
  const { action } = useModalAction(props);
  return (
    <Button
      variant={variants[mode]}
      leftComponent={icon && <ActionIcon name={icon} />}
      onPress={action}
    >
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  boxes: { gap: 12, paddingHorizontal: 16 },
  box: { gap: 12, padding: 16 },
});
