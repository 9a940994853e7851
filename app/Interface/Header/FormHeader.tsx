import { __ } from '@/i18n';

import { StackHeader, type StackHeaderProps } from './StackHeader';
import { StackHeaderAction } from './StackHeaderParts';

interface FormHeaderProps extends Omit<
  StackHeaderProps,
  'alwaysShowTitle' | 'leftComponent' | 'rightComponent'
> {
  /** What `useCancel` answers, or just the way out. */
  cancelling: { disabled?: boolean; onPress: () => void };
  /** What is done with the form, like "Save". Without it the button stands under the fields. */
  action?: string;
  onAction?: () => void;
  disabled?: boolean;
  processing?: boolean;
}

/** The header of a form: "Cancel" at the left, what is done with the form at the right. */
export const FormHeader = ({
  cancelling,
  action,
  onAction,
  disabled,
  processing,
  ...header
}: FormHeaderProps) => (
  <StackHeader
    {...header}
    alwaysShowTitle
    leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
    rightComponent={
      !!action && (
        <StackHeaderAction bold {...{ disabled, processing }} onPress={onAction}>
          {action}
        </StackHeaderAction>
      )
    }
  />
);
