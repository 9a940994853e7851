/*
 * Defines the lists behind the tag screens: a unit's tags, and the people with or without a tag.
 */
import { defineList } from '@/api';

export const tagList = defineList({
  key: 'Unit.Tags.List',
  name: 'v2:tags.list',
  params: ({ teamId }: { teamId: string }) => ({ teamId }),
});

interface People {
  tagId: string;
  keyword?: string;
}

/**
 * An empty keyword becomes undefined, so a cleared search has the same parameters as none.
 */
const people = ({ tagId, keyword }: People) => ({ tagId, keyword: keyword || undefined });

export const taggedPeople = defineList({
  key: 'Unit.Tag.ListMembers',
  name: 'v2:tags.listMembers',
  params: people,
});

export const untaggedPeople = defineList({
  key: 'Unit.Tags.ListNonMembers',
  name: 'v2:tags.listNonMembers',
  params: people,
});
