/*
 * Adds four rows to GroupSettings, each with a summary of the current value and a link to the
 * screen that changes it. Nothing is stored from here; the summaries come from the group passed
 * in.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { FormItemChoice } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { Navigate } from '@/navigation';

import { ToAdd } from '../frame/rows';
import { describeExpiry } from './describeExpiry';
import { describeOptions } from './requestOptions';
import { timeTracking, trackingOf } from './timeTracking';

/** The settings that only matter in a group with help requests. */
export function RequestSettings({ group }: { group: GroupRecord }) {
  const { _id, expiryDuration, placeholderText, requestOptions } = group;
  // Uses the same table as the duration screen, so the row shows the icon and text of the choice
  // selected there.
  const { icon, text } = timeTracking()[trackingOf(group)];

  // A fragment, so the rows sit directly among those of the parent. Null and an empty help text
  // both fall back to ToAdd.
  return (
    <>
      <FormItemChoice
        label={__('system.requests')}
        leftComponent={<Icons.Calendar />}
        title={__('groups.settings.requests.expiry.title')}
        subtitle={describeExpiry(expiryDuration)}
        onPress={() => Navigate.to('GroupSettingsRequestExpiry', { _id })}
      />
      <FormItemChoice
        leftComponent={<Icons.Idea />}
        title={__('groups.settings.requests.help_text.title')}
        subtitle={placeholderText || <ToAdd />}
        onPress={() => Navigate.to('GroupSettingsRequestHelpText', { _id })}
      />
      <FormItemChoice
        leftComponent={icon}
        title={__('groups.general.duration.title')}
        subtitle={text}
        onPress={() => Navigate.to('GroupSettingsRequestDuration', { _id })}
      />
      <FormItemChoice
        leftComponent={<Icons.Handshake />}
        title={__('groups.settings.request_options.title')}
        subtitle={describeOptions(requestOptions)}
        onPress={() => Navigate.to('GroupSettingsRequestOptions', { _id })}
      />
    </>
  );
}
