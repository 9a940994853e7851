/*
 * Holds the state behind a form for editing a user's profile and saves what changed in it. The
 * form opens as a copy of the user's fields, and every later comparison is made against that first
 * copy. A save goes out only with both names filled in and no other save running, and the screen
 * is left once the server accepts it. Cancelling asks first if anything differs.
 */
import type { MongoLocation, UserRecord } from '@protocol';
import { useState } from 'react';

import { userServerActions } from '@/core/session';
import { coreStateActions, useDispatch } from '@/core/store';
import { ConfirmChanges } from '@/Interface/Overlays';
import { useCancel, useLeave } from '@/navigation';
import { changedFields, deepEqual } from '@/utils';

interface ProfileForm {
  firstname: string;
  lastname: string;
  bio: string;
  location: MongoLocation | null;
  /** A new picture's path, null to remove the stored one, absent to leave it. */
  avatar?: string | null;
}

/**
 * Missing user data becomes an empty bio. An empty location object counts as no location, so {}
 * and undefined both open as null and do not differ from each other.
 */
function formOf({ firstname, lastname, userData }: UserRecord): ProfileForm {
  const location = userData?.location;
  return {
    firstname,
    lastname,
    bio: userData?.bio ?? '',
    location: location && Object.keys(location).length > 0 ? location : null,
  };
}

export function useProfileEdit(user: UserRecord) {
  const dispatch = useDispatch();
  const leave = useLeave();

  // Only the first render's value is kept, so a user record that changes while the form is open
  // neither overwrites the typing nor moves the baseline.
  const [opened] = useState(formOf(user));
  const [form, setForm] = useState(opened);
  const [missing, setMissing] = useState({ firstname: false, lastname: false });
  const [processing, setProcessing] = useState(false);
  const hasChanges = !deepEqual(form, opened);

  // Names of blanks alone count as empty, since "  " trims to "". The marks are set before the
  // early return, so a refused save still shows which name is missing.
  function save() {
    const empty = { firstname: !form.firstname.trim(), lastname: !form.lastname.trim() };
    setMissing(empty);
    if (empty.firstname || empty.lastname || processing) return;

    // Who has just looked at their picture needs no reminder of it.
    dispatch(coreStateActions.setAvatarCheck());
    setProcessing(true);
    // Only the fields that differ are sent. Processing ends on failure alone, so the form can be
    // sent again, while success leaves the screen.
    userServerActions.update(changedFields(opened, form)).then(leave, () => setProcessing(false));
  }

  const cancelling = useCancel({
    hasChanges,
    isSending: processing,
    onCancel: () => (hasChanges ? ConfirmChanges({ onBack: leave, onSave: save }) : leave()),
  });

  return {
    form,
    missing,
    processing,
    save,
    cancelling,
    change: (fields: Partial<ProfileForm>) => setForm((latest) => ({ ...latest, ...fields })),
    clearError: (name: keyof typeof missing) =>
      setMissing((latest) => ({ ...latest, [name]: false })),
  };
}
