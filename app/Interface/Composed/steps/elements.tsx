/*
 * Draws the tags of a full-screen step's body. The header takes `title` and `medium` from the same
 * children, so here they map to nothing. Actions get handler and progress from `useModalAction`
 * and become a button or a text link.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/Interface/Button';
import { TextOrContent, Typography } from '@/Interface/Typography';
import { ActionLink, InfoBox, NullRenderer } from '../plainElements';
import type { ComposedProps, Renderers } from '../types';
import { useModalAction, type ModalActionProps } from '../useModalAction';

const FullscreenModalBody = ({ children }: ComposedProps) => (
  <Typography style={styles.centred}>{children}</Typography>
);

function FullscreenModalBox({ mode, children }: ComposedProps & { mode?: string }) {
  // Any non-empty mode gives the information box; its value isn't looked at further.
  if (mode) return <InfoBox addTopSpace>{children}</InfoBox>;
  return (
    <View style={styles.box}>
      <TextOrContent style={styles.centred}>{children}</TextOrContent>
    </View>
  );
}

interface ActionProps extends ModalActionProps {
  mode?: string;
  type?: string;
  small?: boolean;
}

function FullscreenModalActionButton(props: ActionProps) {
  const { mode, type, small, children } = props;
  // `processed` disables the button once its action has been carried out. The two text links below
  // don't receive it.
  const { action, processingState, processed } = useModalAction(props);
  const control = { onPress: action, processing: processingState, children };

  // Checked before `type`, so a small link stays small.
  if (small) return <ActionLink {...control} />;
  if (type === 'link') return <ActionLink {...control} variant="Paragraph" weight="700" />;
  // A mode other than these two, or none, gives the secondary look.
  return (
    <Button
      {...control}
      variant={mode === 'positive' ? 'Success' : mode === 'negative' ? 'Error' : 'Secondary'}
      disabled={processed}
      style={styles.button}
    />
  );
}

export const fullscreenRenderers: Renderers = {
  // The step's header reads these two.
  title: NullRenderer,
  medium: NullRenderer,
  body: FullscreenModalBody,
  box: FullscreenModalBox,
  action: FullscreenModalActionButton,
};

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  box: { alignItems: 'center', marginVertical: 24 },
  button: { alignSelf: 'stretch', minWidth: 107, marginTop: 12, paddingVertical: 8 },
});
