import { type NavigatorHeaderProps, StackHeaderComp } from '@/Interface/Header';
import { InLanguage } from '@/Interface/States';

/** The `header` option of the stacks whose screens have one. */
export const header = (props: NavigatorHeaderProps) => (
  <InLanguage>
    <StackHeaderComp {...props} />
  </InLanguage>
);
