/*
 * Loads the groups that a new post can go to and lets the person pick one, or reports the locked
 * one by itself. The parent holds the choice; the drawer passes a pressed row up and closes. While
 * the list is loading or has failed, another row stands in the field's place.
 */
import type { NoticeGroupRow } from '@protocol';

import { useMethod } from '@/api';
import { useEqualEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItemChoice, FormItemFailed, FormItemLoading } from '@/Interface/Form';
import { ActionDrawerChoice, ActionDrawer, Drawer } from '@/Interface/Overlays';

import { AVATAR_SIZE, Logo, Remark } from './drawers';

interface NoticeFormGroupProps {
  value?: NoticeGroupRow;
  /** The field then chooses this group by itself, and offers no other. */
  lockedGroupId?: string;
  error?: boolean;
  onChange: (group: NoticeGroupRow) => void;
}

export function NoticeFormGroup({ value, lockedGroupId, error, onChange }: NoticeFormGroupProps) {
  // Asks for one large page, because no further pages are fetched here: the drawer and the search
  // for the locked group see just these items.
  const { result, err, fetch } = useMethod('v2:groups.listForNewNotices', { pageSize: 999 });
  // Undefined without a locked id, but also while the list is loading or when the id is not in it.
  // The checks below tell these cases apart.
  const lockedGroup = result?.items.find(({ _id }) => _id === lockedGroupId);
  // The whole row goes up, not just its id, because the audience field needs the group's title and
  // canCreateNoticeForTeams from the draft.
  useEqualEffect(() => {
    if (lockedGroup) onChange(lockedGroup);
  }, [lockedGroup]);

  const label = __('groups.action_sheet.sections.group');
  // A locked group that is absent from a loaded list counts as a failure: with g9 locked and just
  // g1 and g2 loaded, the retry row shows. Otherwise the field would go on to offer g1 and g2.
  if (err || (result && lockedGroupId && !lockedGroup)) {
    return <FormItemFailed label={label} onRetry={fetch} />;
  }
  if (!result) return <FormItemLoading label={label} onRetry={fetch} />;

  // Takes the locked row straight from the list, so the field can name it before the effect's
  // onChange has come back as value.
  const group = lockedGroup ?? value;
  return (
    <FormItemChoice
      label={label}
      error={error}
      leftComponent={group ? <Avatar source={group} size={AVATAR_SIZE} /> : <Logo />}
      title={group?.title ?? __('notices.create_wizard.group.label')}
      subtitle={group ? undefined : __('notices.create_wizard.group.description')}
      {...(lockedGroup
        ? { rightComponent: null }
        : {
            required: true,
            drawer: <GroupsDrawer groups={result.items} selected={value} onChoose={onChange} />,
          })}
    />
  );
}

interface GroupsDrawerProps {
  groups: NoticeGroupRow[];
  selected?: NoticeGroupRow;
  onChoose: (group: NoticeGroupRow) => void;
}

function GroupsDrawer({ groups, selected, onChoose }: GroupsDrawerProps) {
  // One press is the whole choice: it is reported and the drawer closes, with no button to confirm
  // as in the units drawer.
  function choose(group: NoticeGroupRow) {
    onChoose(group);
    Drawer.close();
  }

  return (
    <ActionDrawer
      title={__('notices.create_wizard.group.label')}
      titleVariant="Small"
      subtitle={__('notices.create_wizard.group.drawer.subtitle')}
    >
      {groups.map((group) => (
        <ActionDrawerChoice
          key={group._id}
          role="radio"
          aria-label={group.title}
          selected={group._id === selected?._id}
          leftComponent={<Avatar source={group} size={AVATAR_SIZE} />}
          onPress={() => choose(group)}
        >
          {group.title}
        </ActionDrawerChoice>
      ))}
      {groups.length === 0 && <Remark>{__('notices.create.groups.empty.body')}</Remark>}
    </ActionDrawer>
  );
}
