import type { NoticeGroupRow, ShortUnit } from '@protocol';
import type { PayloadAction } from '@reduxjs/toolkit';

import { createStateSlice } from '@/core/store';

import type { NoticeContent } from '../form/NoticeFormContent';

export type NoticeVariant = 'MembersInGroup' | 'MembersInUnit';

export interface NoticeDraft extends NoticeContent {
  /** Unset when the wizard was opened for a group. */
  variant?: NoticeVariant;
  group?: NoticeGroupRow;
  isPublishing: boolean;
  /** In a group they narrow the audience; outside one they are the audience. */
  units: ShortUnit[];
}

const initialState: NoticeDraft = {
  isPublishing: false,
  units: [],
  description: '',
  image: null,
  commentsEnabled: true,
};

/** The post that is being written. It lives as long as the wizard is open. */
export const noticeCreate = createStateSlice({
  name: 'noticeCreate',
  initialState,
  reducers: {
    clearValues: () => initialState,
    setContent: (draft, { payload }: PayloadAction<Partial<NoticeContent>>) => ({
      ...draft,
      ...payload,
    }),
    setPublishing: (draft, { payload: isPublishing }: PayloadAction<boolean>) => ({
      ...draft,
      isPublishing,
    }),
    setVariant: (draft, { payload: variant }: PayloadAction<NoticeVariant>) =>
      variant === draft.variant ? draft : { ...draft, variant, group: undefined, units: [] },
    setGroup: (draft, { payload: group }: PayloadAction<NoticeGroupRow>) => ({
      ...draft,
      group,
      units: group._id === draft.group?._id ? draft.units : [],
    }),
    setUnits: (draft, { payload: units }: PayloadAction<ShortUnit[]>) => ({ ...draft, units }),
  },
});

/** Whether leaving would lose something that the person has entered. */
export const hasEntries = ({
  variant,
  group,
  units,
  description,
  image,
  commentsEnabled,
}: NoticeDraft) =>
  Boolean((variant && group) || units.length > 0 || description || image || !commentsEnabled);

export const lacksAudience = ({ variant, group, units }: NoticeDraft) =>
  variant === 'MembersInUnit' ? units.length === 0 : variant === 'MembersInGroup' && !group;
