/*
 * Looks up a group by its id and passes the live record on to the shared tabs, with one refusal
 * text and the group's title as subtitle.
 */
import type { GroupRecord } from '@protocol';

import { __ } from '@/i18n';
import { RecordTabs, type RecordTabsProps } from '@/Interface/Tabs';
import { useGroup } from '@/screens/groups';

interface GroupTabsProps<Tab extends string> extends Omit<
  RecordTabsProps<GroupRecord, Tab>,
  'record' | 'refusal' | 'subtitle'
> {
  groupId: string;
}

/** Lists of a group side by side. */
export function GroupTabs<Tab extends string>({ groupId, ...props }: GroupTabsProps<Tab>) {
  // Read as a tuple below: its first entry is the group, or nothing while there is none to show.
  const record = useGroup(groupId);
  const refusal = __('groups.details.error.general.title');
  // The props come first, so the record, refusal and subtitle set here win over any of the same
  // name.
  return <RecordTabs {...props} {...{ record, refusal }} subtitle={record[0]?.title} />;
}
