/*
 * Hands the five notice screens to the navigation on import. Each sits behind a function, which
 * gives the component when it is called.
 */
import { registerScreens } from '@/navigation';

import { NoticeCreate } from './create/NoticeCreate';
import { NoticeEdit } from './edit/NoticeEdit';
import { Notices } from './list/Notices';
import { NoticesArchive } from './list/NoticesArchive';
import { Notice } from './post/Notice';

registerScreens({
  Notice: () => Notice,
  NoticeCreate: () => NoticeCreate,
  NoticeEdit: () => NoticeEdit,
  Notices: () => Notices,
  NoticesArchive: () => NoticesArchive,
});
