/*
 * Holds the draft of a welcome post above two nested screens, the form and the choice of a sender,
 * so that the draft survives moving between them. The post is remembered as it was on opening, and
 * changes are measured against that. On saving, the draft is merged with the newest record. Saving
 * and deleting leave the editor once the server has confirmed.
 */
import type { Person } from '@protocol';
import { useLayoutEffect, useState } from 'react';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import {
  createHeaderStackNavigator,
  type HeaderOptions,
  StackHeaderAction,
} from '@/Interface/Header';
import { ConfirmChanges } from '@/Interface/Overlays';
import { useCancel, useLeave } from '@/navigation';
import { groupServerActions } from '@/screens/groups';

import { useSenders } from './useSenders';
import { WelcomeForm } from './WelcomeForm';
import { placeName, type WelcomePlace, welcomePostOf } from './welcomePost';
import { WelcomeSender } from './WelcomeSender';

const Stack = createHeaderStackNavigator<{ Form: undefined; Sender: undefined }>();

interface WelcomeEditorProps extends WelcomePlace {
  /** The form has a header of its own. */
  onShown: (isShown: boolean) => void;
}

/** Writes a group's or a unit's welcome post. What others change meanwhile leaves the text alone. */
export function WelcomeEditor({ onShown, ...place }: WelcomeEditorProps) {
  const owner = { groupId: place.group._id, unitId: place.unit?.teamId };
  // The initialiser runs on the first render alone, so later updates of the group do not move the
  // basis of comparison.
  const [stored] = useState(() => welcomePostOf(place));
  const [text, setText] = useState(stored.text);
  // Undefined until somebody is picked here, which lets `save` tell a deliberate choice from a
  // default.
  const [chosen, setSender] = useState<Person>();
  const candidates = useSenders(owner.groupId, owner.unitId);
  // A pick comes first, then the stored sender, then the current user if they are among the
  // candidates. It can still be undefined, and then saving is disabled.
  const sender = chosen ?? stored.sender ?? candidates.usual;
  const [saving, runSaving] = useProcessing();
  const [deleting, runDeletion] = useProcessing();
  const leave = useLeave();

  // A layout effect runs before the screen is painted, so the two headers are not seen together.
  // The cleanup brings the outer header back.
  useLayoutEffect(() => {
    onShown(true);
    return () => onShown(false);
  }, [onShown]);

  const isNew = !stored.text;
  // A new post never counts as changed, so cancelling one leaves without a question.
  const hasChanges = !isNew && (text !== stored.text || sender?._id !== stored.sender?._id);
  const canSave = !!text && !!sender && !deleting;

  const save = () =>
    void runSaving(async () => {
      // Text and sender go together. What was not changed here goes as others have left it.
      const latest = welcomePostOf(place);
      // With 'Hi' on opening, 'Hello' stored by somebody else since, and just the sender changed
      // here, 'Hello' is sent. If the text was changed here, the draft wins. An emptied latest
      // text falls back to the draft, so no empty text is sent.
      const isSaved = await groupServerActions.createWelcomeNotice({
        ...owner,
        welcomeNotice: (text === stored.text && latest.text) || text,
        welcomeNoticeAuthorId: (chosen ?? latest.sender ?? sender)?._id,
      });
      // Without a confirmation the editor stays open and the draft is kept.
      if (isSaved) leave();
    });

  const remove = () =>
    void runDeletion(async () => {
      // The rejection is handled before the result is tested, so a failed removal does not escape
      // as an unhandled one.
      const isRemoved = await groupServerActions.removeWelcomeNotice(owner).catch(alreadyTold);
      if (isRemoved) leave();
    });

  const cancelling = useCancel({
    hasChanges,
    isSending: saving || deleting,
    // Asks when there are changes. Saving is offered there under the same condition as in the
    // header, so not with an emptied text.
    onCancel: () =>
      hasChanges ? ConfirmChanges({ onBack: leave, onSave: canSave ? save : undefined }) : leave(),
  });

  const formHeader: HeaderOptions = {
    title: isNew ? __('system.create_welcome_post') : __('groups.welcome_post.edit.title'),
    subtitle: placeName(place),
    leftComponent: <StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>,
    rightComponent: (
      <StackHeaderAction bold disabled={!canSave} processing={saving} onPress={save}>
        {__('system.save')}
      </StackHeaderAction>
    ),
  };
  // Both screens are given as functions, so they read the current state directly and need no route
  // parameters.
  return (
    <Stack.Navigator screenOptions={{ alwaysShowTitle: true }}>
      <Stack.Screen name="Form" options={formHeader as object}>
        {({ navigation }) => (
          <WelcomeForm
            {...{ text, sender, candidates, deleting }}
            isOfUnit={!!place.unit}
            onChange={setText}
            onChooseSender={() => navigation.navigate('Sender')}
            onDelete={isNew ? undefined : remove}
          />
        )}
      </Stack.Screen>
      <Stack.Screen name="Sender" options={{ title: __('groups.welcome_post.form.sender.title') }}>
        {({ navigation }) => (
          <WelcomeSender
            senders={candidates.senders}
            chosenId={sender?._id}
            onChoose={(person) => {
              // The state belongs to the editor, so the form already shows the new sender when it
              // comes back into view.
              setSender(person);
              navigation.goBack();
            }}
          />
        )}
      </Stack.Screen>
    </Stack.Navigator>
  );
}
