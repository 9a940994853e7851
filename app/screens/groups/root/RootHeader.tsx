/*
 * Puts the title on the tab's header and, if the user may create groups, a button that opens the
 * screen for it.
 */
import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import {
  RootStackHeader,
  RootStackHeaderAction,
  type RootStackHeaderProps,
} from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

/** The header of the Groups tab. */
export function RootHeader(props: RootStackHeaderProps) {
  const user = useUser();
  // `title` follows the spread and so wins over one in `props`. Without a user there is no button.
  return (
    <RootStackHeader
      {...props}
      title={__('groups.general.your_groups')}
      rightComponent={
        user?.canCreateGroup && (
          <RootStackHeaderAction
            variant="Primary"
            aria-label={__('system.create_new_group')}
            onPress={() => Navigate.to('GroupCreate')}
          >
            <Icons.Add />
          </RootStackHeaderAction>
        )
      }
    />
  );
}
