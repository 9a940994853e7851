import { useEffect } from 'react';

import { useBackQuestion } from './useBackQuestion';

interface Form {
  /** Whether leaving would lose what the person has entered. Left out where leaving is not asked about. */
  hasChanges?: boolean;
  isSending: boolean;
  /** Leaves the form, or first asks what is to become of the changes. */
  onCancel: () => void;
}

const changedForms = new Set<object>();

/** Whether a form is open in which something may stand that is stored nowhere. */
export const holdsChanges = () => changedForms.size > 0;

/**
 * The properties of a form's Cancel button, which the phone's and the browser's Back follow. There
 * is no way out of a form that is being sent: what the person gave up would be stored all the same.
 */
export function useCancel({ hasChanges, isSending, onCancel }: Form) {
  useEffect(() => {
    if (hasChanges === false) return;
    const form = {};
    changedForms.add(form);
    return () => void changedForms.delete(form);
  }, [hasChanges]);

  const onPress = () => void (isSending || onCancel());
  useBackQuestion(isSending || !!hasChanges, onPress);
  return { disabled: isSending, onPress };
}
