/*
 * Offers the answers that fit the state of a request to join. A button sends nothing itself but
 * opens the confirmation, and onDone travels along to run once the confirmed decision has
 * succeeded.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';

import type { RequestState } from './data';
import { type DecidedRequest, openDecision } from './DecisionDrawer';

interface AnswerButtonsProps {
  request: DecidedRequest;
  state: RequestState;
  onDone?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A rejected person can still be let in. */
export function AnswerButtons({ request, state, onDone, style }: AnswerButtonsProps) {
  // An accepted request has nothing left to answer. Clearing it away is the cleanup decision,
  // which these buttons do not offer.
  if (state === 'ACCEPTED') return null;
  // A new request gets decline beside a prominent accept. A rejected one gets delete, and accept
  // steps back to the secondary look.
  const isNew = state === 'NEW';
  return (
    <View style={[styles.buttons, style]}>
      <Button
        variant={isNew ? 'Secondary' : 'Error'}
        onPress={() => openDecision(isNew ? 'decline' : 'delete', request, onDone)}
        style={styles.button}
      >
        {__(isNew ? 'system.decline' : 'system.delete')}
      </Button>
      <Button
        variant={isNew ? 'Primary' : 'Secondary'}
        onPress={() => openDecision('accept', request, onDone)}
        style={styles.button}
      >
        {__('system.accept')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 8, marginHorizontal: 16 },
  button: { flex: 1 },
});
