import { useBackQuestion } from './useBackQuestion';

interface Form {
  /** Whether leaving would lose what the person has entered. */
  hasChanges?: boolean;
  isSending: boolean;
  /** Leaves the form, or first asks what is to become of the changes. */
  onCancel: () => void;
}

/**
 * The properties of a form's Cancel button, which the phone's and the browser's Back follow. There
 * is no way out of a form that is being sent: what the person gave up would be stored all the same.
 */
export function useCancel({ hasChanges = false, isSending, onCancel }: Form) {
  const onPress = () => void (isSending || onCancel());
  useBackQuestion(isSending || hasChanges, onPress);
  return { disabled: isSending, onPress };
}
