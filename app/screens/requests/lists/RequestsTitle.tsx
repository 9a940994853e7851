import { __ } from '@/i18n';
import { StackHeaderRoutes } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';

/** The title of a list of help requests, with the way to the others. */
export const RequestsTitle = () => (
  <StackHeaderRoutes
    title={__('system.requests')}
    routes={[
      { name: 'Requests', label: __('system.all_requests'), Icon: Icons.Wave },
      { name: 'RequestsYour', label: __('system.your_requests'), Icon: Icons.Heart },
      { name: 'RequestsAgreements', label: __('system.your_agreements'), Icon: Icons.Agreement },
    ]}
    otherLabel={__('system.scheduled')}
  />
);
