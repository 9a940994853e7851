/*
 * Renders the header title of the request lists, which names the group from the route, if any, and
 * offers the lists of all requests, own requests and own agreements as places to go.
 */
import { useRouteParams } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeaderRoutes } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { useGroup } from '@/screens/groups';

/** The title of a list of help requests, with the way to the others. */
export function RequestsTitle() {
  // Until there is a group, the subtitle is undefined.
  const [group] = useGroup(useRouteParams<'Requests'>().groupId);
  return (
    <StackHeaderRoutes
      title={__('system.requests')}
      subtitle={group?.title}
      routes={[
        { name: 'Requests', label: __('system.all_requests'), Icon: Icons.Wave },
        { name: 'RequestsYour', label: __('system.your_requests'), Icon: Icons.Heart },
        { name: 'RequestsAgreements', label: __('system.your_agreements'), Icon: Icons.Agreement },
      ]}
      otherLabel={__('system.scheduled')}
    />
  );
}
