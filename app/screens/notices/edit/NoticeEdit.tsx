import type { NoticeRecord } from '@protocol';
import { useState } from 'react';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainView, MainViewScroll, useIsStalled, useOwnScrollValue } from '@/Interface/MainView';
import { Unavailable } from '@/Interface/States';
import { WizardSimpleFooter } from '@/Interface/Wizard';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';

import { noticeServerActions } from '../actions';
import { type NoticeContent, NoticeFormContent } from '../form/NoticeFormContent';

const contentOf = ({ message, image, commentsEnabled }: NoticeRecord): NoticeContent => ({
  description: message,
  image,
  commentsEnabled,
});

/** Changes a post's text, picture and comments switch. Its audience stays. */
export function NoticeEdit({ route }: ScreenProps<'NoticeEdit'>) {
  const noticeId = route.params._id;
  const { result: notice, err, fetch } = useMethod('v2:notices.single', { noticeId });
  const { isStalled, restart } = useIsStalled(!notice && !err);
  const [changes, setChanges] = useState<Partial<NoticeContent>>({});
  const [lacksText, setLacksText] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const scrollValue = useOwnScrollValue();
  const leave = useLeave();
  const cancelling = useCancel({ isSending: isSaving, onCancel: leave });
  const content = notice && { ...contentOf(notice), ...changes };

  async function save() {
    if (!content) return;
    const { description: message, image, commentsEnabled } = content;
    if (!message) return setLacksText(true);

    setSaving(true);
    const isSaved = await noticeServerActions
      .update(noticeId, {
        message,
        image,
        ...(commentsEnabled !== notice.commentsEnabled && { commentsEnabled }),
      })
      .catch(() => false);
    if (isSaved) leave();
    else setSaving(false);
  }

  function retry() {
    restart();
    void fetch();
  }

  const saving = { processing: isSaving, onPress: () => void save() };
  return (
    <MainView>
      <StackHeader
        alwaysShowTitle
        title={__('system.edit_post')}
        animatedValue={scrollValue}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction bold disabled={!content} {...saving}>
            {__('system.update')}
          </StackHeaderAction>
        }
      />
      {content ? (
        <MainViewScroll animatedValue={scrollValue} keyboardShouldPersistTaps="handled">
          <NoticeFormContent
            value={content}
            onChange={(change) => setChanges((earlier) => ({ ...earlier, ...change }))}
            lacksText={lacksText}
            onWrite={() => setLacksText(false)}
          />
          <WizardSimpleFooter inline>
            <Button variant="Primary" size="Large" rightComponent={<Icons.Publish />} {...saving}>
              {__('system.update_post')}
            </Button>
          </WizardSimpleFooter>
        </MainViewScroll>
      ) : err || isStalled ? (
        <Unavailable
          refusal={__('notices.details.error.general.title')}
          error={err}
          onRetry={retry}
        />
      ) : (
        <Loading />
      )}
    </MainView>
  );
}
