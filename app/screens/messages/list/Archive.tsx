/*
 * Shows the archived conversations through the shared list component, with rows that know they are
 * archived. The keyword picks both what is fetched and which empty state appears: no match for a
 * search, or nothing archived at all.
 */
import { useDataFetch } from '@/api';
import { __ } from '@/i18n';
import type { HeaderOptions } from '@/Interface/Header';

import { archivedThreads } from '../data';
import { EmptyThreads, NoThreadFound } from './EmptyThreads';
import { ArchivedThreadRow } from './ThreadRow';
import { ThreadsList } from './ThreadsList';
import { useKeyword } from './useSearch';

/** The conversations that the person has put aside. A search in the inbox holds here too. */
export function Archive() {
  const keyword = useKeyword();
  // The keyword is part of the request, so the server does the matching and not this screen.
  const list = useDataFetch(archivedThreads, { keyword });
  return (
    <ThreadsList
      list={list}
      ItemComponent={ArchivedThreadRow}
      emptyState={
        keyword ? (
          <NoThreadFound keyword={keyword} />
        ) : (
          <EmptyThreads
            variant="Archive"
            title={__('messages.archive.empty.title')}
            body={__('messages.archive.empty.body')}
          />
        )
      }
    />
  );
}

Archive.navigationOptions = (): HeaderOptions => ({
  title: __('messages.archive.title'),
  variant: 'LargeTall',
  alwaysShowTitle: true,
});
