/*
 * Asks for confirmation before a decision about a request to join is carried out. openDecision
 * shows the drawer for one key of the decisions table, which supplies the server action, the look
 * and the label of the button. Confirming runs the action with the drawer locked, and success
 * closes it and passes on onDone.
 */
import type { JoinRequestRow, Person, TempPerson } from '@protocol';

import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Drawer, QuestionDrawer } from '@/Interface/Overlays';
import { TypographyMarkup } from '@/Interface/Typography';
import { groupServerActions } from '@/screens/groups';
import { displayName } from '@/utils';
import { StyleSheet } from 'react-native';

export interface DecidedRequest {
  _id: string;
  user?: Person;
  tempUser?: TempPerson;
  team?: { name: string };
  group: JoinRequestRow['group'];
}

/**
 * The actions are taken off their object and called on their own, so they must not rely on this.
 */
const { acceptMembershipRequest, declineMembershipRequest, removeMembershipRequest } =
  groupServerActions;

/**
 * The keys are also part of the translation keys for title and description, so a new decision
 * needs those texts too. The last two share one server action and differ in wording and look.
 */
const decisions = {
  accept: {
    act: acceptMembershipRequest,
    variant: 'Primary',
    label: 'groups.membership_request.accept.confirm',
  },
  decline: {
    act: declineMembershipRequest,
    variant: 'Error',
    label: 'groups.membership_request.decline.confirm',
  },
  /** Of a rejected request. */
  delete: { act: removeMembershipRequest, variant: 'Error', label: 'system.delete' },
  /** Of an accepted request: the person stays in the group. */
  cleanup: { act: removeMembershipRequest, variant: 'Primary', label: 'system.remove' },
} as const;

interface DecisionDrawerProps {
  decision: keyof typeof decisions;
  request: DecidedRequest;
  onDone?: () => void;
}

function DecisionDrawer({ decision, request, onDone }: DecisionDrawerProps) {
  const { act, variant, label } = decisions[decision];
  const { _id, user, tempUser, team, group } = request;
  const person = user ?? tempUser;
  const [processing, run] = useProcessing();

  async function decide() {
    Drawer.lock();
    // The lock is lifted on failure as well, or the drawer would stay stuck. An error then leaves
    // the function before the close, so the drawer remains open and onDone does not run.
    await act(_id).finally(Drawer.unlock);
    Drawer.close(onDone);
  }

  // Names are free text, so they are escaped before they go into markup, where a bracket could be
  // read as a tag. Only delete mentions the unit: for a request to the group Choir through the
  // unit North it says North, while the other decisions say Choir. Without a unit, delete falls
  // back to the group's title.
  return (
    <QuestionDrawer
      title={__(`groups.membership_request.${decision}.title`)}
      action={__(label)}
      {...{ variant, processing }}
      onConfirm={() => void run(decide)}
    >
      <Avatar user={person} size={64} style={styles.picture} />
      <TypographyMarkup mainStyle={styles.centred}>
        {__markup(`groups.membership_request.${decision}.description`, {
          name: escapeMarkup(displayName(person)),
          groupName: escapeMarkup((decision === 'delete' && team?.name) || group.title),
        })}
      </TypographyMarkup>
    </QuestionDrawer>
  );
}

/** Asks before a request to join is answered or cleared away. */
export const openDecision = (
  decision: keyof typeof decisions,
  request: DecidedRequest,
  onDone?: () => void,
) => Drawer.open(<DecisionDrawer {...{ decision, request, onDone }} />, { type: 'warning' });

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', marginBottom: 12 },
  centred: { textAlign: 'center' },
});
