/*
 * Wraps the editor in the frame that loads the group and bridges the wait with a plain header. The
 * editor reports through `onShown` when its own header is there, and the plain one goes.
 */
import { useState } from 'react';

import { __ } from '@/i18n';
import { FormHeader } from '@/Interface/Header';
import { type ScreenProps, useLeave } from '@/navigation';

import { WelcomeEditor } from './WelcomeEditor';
import { WelcomeFrame } from './WelcomeFrame';

type Routes = 'GroupWelcomeNoticeCreate' | 'GroupWelcomeNoticeEdit';

/** Writes or changes a welcome post, once the group has arrived. */
export function GroupWelcomeNoticeForm({ route }: ScreenProps<Routes>) {
  const { _id: groupId, unitId } = route.params;
  // Turns false again when the editor unmounts, so there is a way to cancel at any time.
  const [hasForm, setHasForm] = useState(false);
  const leave = useLeave();

  return (
    <>
      {!hasForm && (
        <FormHeader isModal title={__('system.welcome_post')} cancelling={{ onPress: leave }} />
      )}
      <WelcomeFrame {...{ groupId, unitId }}>
        {(place) => <WelcomeEditor {...place} onShown={setHasForm} />}
      </WelcomeFrame>
    </>
  );
}
