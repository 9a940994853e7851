/*
 * Lets people be picked from a searchable list, then gives them a tag or takes it from them in a
 * single call. The route's name chooses between the two and with it the list, the texts, the row
 * and the server action. A press on a row puts that person into picked, and the modal behind the
 * counter can take them out again. No tag changes hands before save.
 */
import type { TagMemberRow } from '@protocol';
import { useState } from 'react';

import { alreadyTold, useDataFetch, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { FormHeader } from '@/Interface/Header';
import { ListItemPlaceholder, ListUserItem, SelectedModalItem } from '@/Interface/ListItem';
import {
  MainView,
  MainViewStaticDataList,
  type RowProps,
  useOwnScrollValue,
} from '@/Interface/MainView';
import { SearchHeader } from '@/Interface/People';
import { LoadedRecord } from '@/Interface/States';
import { Navigate, type ScreenProps, useCancel, useLeave } from '@/navigation';
import { unitServerActions } from '@/screens/units';
import { mapFirstLast } from '@/utils';

import { taggedPeople, untaggedPeople } from './data';

type PickerRoute = 'UnitTagAddUsers' | 'UnitTagEditUsers';

/**
 * Picks people of the unit who get a tag, or of those with the tag who lose it. Who is picked leaves
 * the list for the counter beside the search.
 */
export function TagPeople({ route }: ScreenProps<PickerRoute>) {
  const tagId = route.params._id;
  const adds = route.name === 'UnitTagAddUsers';
  const tag = useMethod('v2:tags.single', { tagId });
  const [keyword, setKeyword] = useState('');
  // Whole rows are kept, not just ids: after another search the list may no longer contain the
  // people picked, yet the modal still has to show them.
  const [picked, setPicked] = useState<readonly TagMemberRow[]>([]);
  const list = useDataFetch(adds ? untaggedPeople : taggedPeople, { tagId, keyword });
  const [isSending, run] = useProcessing();
  const animatedValue = useOwnScrollValue();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  // People are compared by _id because a new fetch may bring other objects for the same person.
  // With A, B and C loaded and B picked, A and C remain.
  const others = list.data.filter(({ _id }) => !picked.some((person) => person._id === _id));

  // Tells a search without hits from a list that is empty for another reason. If a search did find
  // people and all of them are picked, total isn't 0 and the general text is used.
  function emptyState() {
    if (keyword && list.total === 0) {
      const body = __('form.user_select.empty_state_body_search', { searchValue: keyword });
      return { title: __('system.no_results'), body };
    }
    // The full translation keys are put together from this stem plus .title or .body, so searching
    // the code for a whole key won't lead here.
    const texts = adds ? 'units.add_to_tag.empty_state' : 'units.edit_tag_users.empty_state';
    return { title: __(`${texts}.title`), body: __(`${texts}.body`) };
  }

  const save = () =>
    void run(async () => {
      // The actions are taken off their object and called bare, so neither of them may rely on
      // this. They must also keep the same parameters, a tag id and then the user ids, because one
      // call serves both.
      const { addTagUsers, removeTagUsers } = unitServerActions;
      await (adds ? addTagUsers : removeTagUsers)(
        tagId,
        picked.map(({ _id }) => _id),
      );
      // Reached only after the call has succeeded. If it fails, the picker stays open with the
      // same people picked.
      leave();
    }, alreadyTold);

  // Further down, isEmpty also requires that no next page is left. When everybody loaded so far is
  // picked, others is empty although later pages may still hold people.
  return (
    <MainView>
      <FormHeader
        isModal
        title={__(adds ? 'units.add_to_tag.single_title' : 'system.edit_users')}
        subtitle={tag.result?.label}
        animatedValue={animatedValue}
        cancelling={cancelling}
        action={__('system.save')}
        disabled={picked.length === 0}
        processing={isSending}
        onAction={save}
      >
        <SearchHeader
          placeholder={__('form.search_for_users')}
          selected={picked}
          onSearch={setKeyword}
          onPress={() =>
            Navigate.to('SelectedModal', {
              title: __(
                adds
                  ? 'units.add_to_tag.added_users.title'
                  : 'units.edit_tag_users.removed_users.title',
              ),
              selected: [...picked],
              // Once out of picked, the person shows up in others again if the current list has
              // them. The updater form matters because this callback is handed to another screen:
              // it works on the latest people, not on those from the render that opened the modal.
              onChange: ({ _id }) => setPicked((people) => people.filter((one) => one._id !== _id)),
            })
          }
        />
      </FormHeader>
      <LoadedRecord answer={tag}>
        {() => (
          <MainViewStaticDataList
            skipHeader
            animatedValue={animatedValue}
            list={list}
            data={mapFirstLast(others)}
            isEmpty={others.length === 0 && !list.hasNextPage}
            ItemComponent={adds ? UntaggedItem : TaggedItem}
            ItemPlaceholderComponent={ListItemPlaceholder}
            keyboardShouldPersistTaps="handled"
            onPress={(person) => setPicked((people) => [...people, person])}
            emptyState={emptyState()}
          />
        )}
      </LoadedRecord>
    </MainView>
  );
}

TagPeople.navigationOptions = { headerShown: false };

type Row = RowProps<TagMemberRow & { first: boolean; last: boolean }>;

/**
 * The button has no handler of its own; onPress belongs to the row as a whole.
 */
const UntaggedItem = ({ first, last, onPress, ...person }: Row) => (
  <ListUserItem
    variant="Table"
    user={person}
    {...{ first, last, onPress }}
    extendAccessibilityLabel={__('system.add')}
    rightComponent={
      <Button size="Small" variant="Primary">
        {__('system.add')}
      </Button>
    }
  />
);

const TaggedItem = (person: Row) => <SelectedModalItem {...person} />;
