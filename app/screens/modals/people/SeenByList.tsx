/*
 * Loads one of the two lists and shows it as a tab of at most two sections: the people given by
 * name, and a single row that stands for the number of others. `seenByList` picks the request from
 * the subject and the filter, and the reply's meta decides how the sections read. A section
 * without rows is left out.
 */
import { useEffect, useRef } from 'react';

import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import type { ScrollValue } from '@/Interface/Header';
import { ListItemPlaceholder } from '@/Interface/ListItem';
import {
  type ListHandle,
  MainViewStaticDataList,
  MainViewTab,
  type Section,
  type SectionHeaderProps,
} from '@/Interface/MainView';
import { mapFirstLast } from '@/utils';

import { SeenByListItem, type SeenByRow } from './SeenByListItem';
import { seenByList, type SeenFilter, type SeenSubject } from './seenByLists';

interface SeenByListProps {
  subject: SeenSubject;
  filter: SeenFilter;
  active: boolean;
  animatedValue: ScrollValue;
}

/**
 * Defined outside the component so that its identity lasts between renders; a new function each
 * time would make React remount the placeholders.
 */
const Placeholder = () => <ListItemPlaceholder variant="Table" />;

/** A group's owner gets every name. Others get their own units by name and the rest as a number. */
export function SeenByList({ subject, filter, active, animatedValue }: SeenByListProps) {
  const list = useDataFetch(seenByList(subject, filter), subject);
  // A reply without a count is read as zero, which drops the section for other units.
  const { isGroupOwner, hiddenMembersCount: hidden = 0 } = list.meta;

  const listRef = useRef<ListHandle>(null);
  // A tab that is turned on jumps to its top at once, while one that is turned off is left where
  // it is.
  useEffect(() => {
    if (active) listRef.current?.scrollToOffset({ offset: 0, animated: false });
  }, [active]);

  const hiddenText = __(
    subject.noticeId ? 'system.hidden_members_count' : 'system.from_other_units',
    { count: hidden },
  );
  // For someone who is not the owner, a total of 12 and 5 hidden give a first section counting 12
  // and a second counting 5 with just one row. An owner gets the first section without a title and
  // no second one, whatever the hidden count.
  const sections: (SectionHeaderProps & Section<SeenByRow>)[] = [
    {
      key: 'own',
      type: 'large',
      title: isGroupOwner ? undefined : __('shared.seen_by.sections.your_units'),
      count: list.total,
      data: mapFirstLast(list.data),
    },
    {
      key: 'others',
      type: 'large',
      title: __('shared.seen_by.sections.other_units'),
      count: hidden,
      data: hidden > 0 && !isGroupOwner ? [{ _id: 'HIDDEN_MEMBERS', hiddenText }] : [],
    },
  ];
  const emptyStates = {
    SEEN: { title: __('shared.seen_by.seen.title'), body: __('shared.seen_by.seen.empty.body') },
    NOT_SEEN: { title: __('system.has_not_seen'), body: __('shared.seen_by.not_seen.empty.body') },
  };

  return (
    <MainViewTab active={active}>
      <MainViewStaticDataList
        ref={listRef}
        skipHeader
        {...{ list, animatedValue }}
        sections={sections.filter(({ data }) => data.length > 0)}
        ItemComponent={SeenByListItem}
        ItemPlaceholderComponent={Placeholder}
        emptyState={emptyStates[filter]}
      />
    </MainViewTab>
  );
}
