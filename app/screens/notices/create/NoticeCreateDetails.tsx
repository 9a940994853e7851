/*
 * Shows the draft's fields and publishes it. Each field writes to the shared draft and gets its
 * value back from there; only the marks for missing input are local state. Publishing checks the
 * draft, raises isPublishing, sends the post, and then either opens a list with the new post's id
 * or drops the flag for another try.
 */
import { useRef, useState } from 'react';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';

import { alreadyTold, Tracking, useTrackingWhenFocused } from '@/api';
import { __ } from '@/i18n';
import { MainViewScroll } from '@/Interface/MainView';
import {
  WIZARD_FOOTER_HEIGHT,
  WizardFooterInlineActionButton,
  WizardStep,
} from '@/Interface/Wizard';
import { Navigate } from '@/navigation';

import { noticeServerActions } from '../actions';
import { NoticeFormAudience } from '../form/NoticeFormAudience';
import { NoticeFormContent } from '../form/NoticeFormContent';
import { NoticeFormGroup } from '../form/NoticeFormGroup';
import { NoticeFormUnit } from '../form/NoticeFormUnit';
import { lacksAudience, noticeCreate } from './draft';

interface NoticeCreateDetailsProps {
  seed: string;
  /**
   * When set, the variant in the draft stays unset, so the form shows the group and audience
   * fields rather than the unit field.
   */
  lockedGroupId?: string;
}

/** The second step: audience, text, picture, and Publish. */
export function NoticeCreateDetails({ seed, lockedGroupId }: NoticeCreateDetailsProps) {
  const draft = noticeCreate.useSelector();
  const { setGroup, setUnits, setContent, setPublishing } = noticeCreate.useActions();
  const [wasSent, setWasSent] = useState(false);
  const [lacksText, setLacksText] = useState(false);
  const form = useRef<ScrollView>(null);
  useTrackingWhenFocused(() => Tracking.NewPostViewed({ step: 'WritePost' }));

  async function publish() {
    // From the first attempt on, the audience error is worked out anew at each render, so it goes
    // as soon as a group or unit is chosen. The text error is a flag of its own, which the text
    // field clears on focus or typing.
    setWasSent(true);
    setLacksText(!draft.description);
    // What is missing stands at the top.
    if (!draft.description || lacksAudience(draft)) return form.current?.scrollTo({ y: 0 });

    // Raised before the request, since the step, its inline button and the wizard's isSending all
    // follow this flag while the answer is awaited.
    setPublishing(true);
    Keyboard.dismiss();
    Tracking.NewPostCreated();
    // A locked group's id comes from the route and wins over the draft. For a post to units the
    // draft has no group, because choosing that variant cleared it, so null goes out and teamIds
    // carry the audience.
    const noticeId = await noticeServerActions
      .create(seed, lockedGroupId ?? draft.group?._id ?? null, {
        message: draft.description,
        teamIds: draft.units.map(({ _id }) => _id),
        commentsEnabled: draft.commentsEnabled,
        image: draft.image,
      })
      .catch(alreadyTold);

    // Without an id the draft keeps its content and only the flag drops, so Publish can be pressed
    // again. On success the flag stays up until the draft is cleared at unmount.
    if (!noticeId) return setPublishing(false);
    // With the locked group g1 and the new id n7 this opens /groups/g1/posts?newNoticeId=n7; with
    // no locked group, /posts?newNoticeId=n7.
    const list = lockedGroupId ? `/groups/${lockedGroupId}/posts` : '/posts';
    Navigate.openUrl(`${list}?newNoticeId=${noticeId}`);
  }

  // No units is an error only for MembersInUnit. For MembersInGroup the group alone is enough, as
  // an empty list there means everybody in it.
  const error = wasSent && lacksAudience(draft);
  return (
    <WizardStep
      actionVariant="Publish"
      processing={draft.isPublishing}
      onScrollToEnd={() => form.current?.scrollToEnd()}
    >
      {(scrolling) => (
        <MainViewScroll
          {...scrolling}
          ref={form}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.form}
        >
          {draft.variant === 'MembersInUnit' ? (
            <NoticeFormUnit value={draft.units} error={error} onChange={setUnits} />
          ) : (
            <>
              <NoticeFormGroup
                value={draft.group}
                lockedGroupId={lockedGroupId}
                error={error}
                onChange={setGroup}
              />
              <NoticeFormAudience
                group={draft.group}
                value={draft.units}
                error={error}
                onChange={setUnits}
              />
            </>
          )}
          <NoticeFormContent
            value={draft}
            onChange={setContent}
            lacksText={lacksText}
            onWrite={() => setLacksText(false)}
          />
          <WizardFooterInlineActionButton
            processing={draft.isPublishing}
            onPress={() => void publish()}
          >
            {__('system.publish_post')}
          </WizardFooterInlineActionButton>
        </MainViewScroll>
      )}
    </WizardStep>
  );
}

const styles = StyleSheet.create({ form: { paddingBottom: WIZARD_FOOTER_HEIGHT + 8 } });
