import { registerSlices } from '@/core/store';
import { registerScreens } from '@/navigation';

import { NoticeCreate } from './create/NoticeCreate';
import { noticeCreate } from './create/draft';
import { NoticeEdit } from './edit/NoticeEdit';
import { Notices } from './list/Notices';
import { NoticesArchive } from './list/NoticesArchive';
import { olderForm } from './olderForm';
import { Notice } from './post/Notice';

registerSlices(noticeCreate, olderForm);

registerScreens({
  Notice: () => Notice,
  Notices: () => Notices,
  NoticesArchive: () => NoticesArchive,
  NoticeCreate: () => NoticeCreate,
  NoticeEdit: () => NoticeEdit,
});

export { noticeServerActions } from './actions';
export { CardNotice } from './card/CardNotice';
export { CardNoticePlaceholder } from './card/CardNoticePlaceholder';
export { LikeButton } from './post/LikeButton';
export { olderForm };
