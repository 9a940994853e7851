/*
 * Shows the people who can help with a request as a searchable list inside a step, for choosing
 * one or several. The step's attributes say which group and request are meant, and the request
 * itself adds its author and its offers. The header and the list meet in the step's params: the
 * search field writes searchValue there, and the list is fetched by it. The choice is held by
 * useChoice and shown in both places.
 */
import type { RequestHelperRow } from '@protocol';
import { ErrorCode, OfferStatus } from '@protocol/constants';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { defineList, errorCode, Requests, useDataFetch, useDocument } from '@/api';
import { __ } from '@/i18n';
import { useStep } from '@/Interface/Composed';
import type { HeaderOptions } from '@/Interface/Header';
import { PeopleChoice, SearchHeader } from '@/Interface/People';
import { NotFound } from '@/Interface/States';
import { Navigate } from '@/navigation';
import { getDataProps } from '@/utils';

import { useChoice } from './useChoice';

/**
 * groupId and requestId come with the step's attributes; HelperSelect fills in authorId and
 * keyword before each fetch.
 */
interface Scope {
  groupId: string;
  requestId?: string;
  authorId?: string;
  keyword?: string;
}

const helpers = defineList({
  key: 'canContribute',
  name: 'v2:groups.listCanContributeMembers',
  params: (scope: Scope) => scope,
});

export interface HelperSelectProps {
  mode?: string;
}

/** A step's list of all who may help with a request. Who has an agreement can't be chosen again. */
export function HelperSelect({ mode, ...attributes }: HelperSelectProps) {
  const scope = getDataProps(attributes) as unknown as Scope;
  const { params, navigation } = useStep();
  // Any mode but 'single', and also none at all, allows several people.
  const isMultiple = mode !== 'single';
  const { selected, isSelected, toggle } = useChoice<RequestHelperRow>({
    isMultiple,
    scrollable: false,
  });
  const request = useDocument(Requests, scope.requestId);
  const { searchValue } = params;
  // authorId is undefined until the request is known, and an emptied search field sends no keyword
  // rather than an empty one.
  const list = useDataFetch(helpers, {
    ...scope,
    authorId: request?.author._id,
    keyword: searchValue || undefined,
  });
  // Until the request is known this is empty, and nobody is barred.
  const agreed = request?.offers.filter(({ status }) => status === OfferStatus.AGREED) ?? [];

  // The header belongs to the navigation, so it has to be set anew whenever the selection changes;
  // otherwise it would show, and pass to SelectedModal, an old one. A layout effect does so before
  // the screen is painted.
  useLayoutEffect(() => {
    const header = {
      headerChildren: (
        <SearchHeader
          placeholder={__('form.search_your_contacts')}
          selected={isMultiple ? selected : undefined}
          onSearch={(text) => navigation.setParams({ searchValue: text })}
          onPress={() => Navigate.to('SelectedModal', { selected })}
        />
      ),
    } satisfies HeaderOptions;
    navigation.setOptions(header);
  }, [navigation, isMultiple, selected]);

  // Only this error replaces the step; with others the list stays and is handed to PeopleChoice as
  // it is.
  if (errorCode(list.error) === ErrorCode.NOT_FOUND) {
    return (
      <NotFound
        title={__('errors.not_found.request.title')}
        body={__('errors.not_found.request_not_available')}
        action={null}
      />
    );
  }
  return (
    <View style={styles.list}>
      <PeopleChoice
        list={list}
        search={searchValue}
        isMultiple={isMultiple}
        isSelected={isSelected}
        isDisabled={({ _id }) => agreed.some(({ author }) => author._id === _id)}
        onPress={toggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, marginHorizontal: -16 } });
