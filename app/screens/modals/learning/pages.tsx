/*
 * Builds the learning pages out of translated texts and illustrations. Each page is a fixed
 * sequence of pictures and sections in a fragment, which leaves the scrolling to the screen around
 * it. The pages about groups and requests add a last section for users who may create groups, and
 * the groups page can lead the reader to another page through onShow.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { useDimensions } from '@/hooks';
import { __, __markup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

interface SectionProps {
  title: string;
  /**
   * A string gets the usual paragraph style from Section. An element is put in as it is and has to
   * bring its own style, as the marked-up text of the groups page does.
   */
  text: ReactNode;
  /**
   * Read by position, the header first. Without it no bubble is drawn.
   */
  tip?: [header: string, text: string];
}

/**
 * The title is announced as a second-level heading, so a screen reader can move from section to
 * section.
 */
function Section({ title, text, tip }: SectionProps) {
  return (
    <View style={styles.section}>
      <Typography role="heading" aria-level={2} variant="HeaderS">
        {title}
      </Typography>
      {typeof text === 'string' ? (
        <Typography variant="Paragraph" color="SecondaryGrey">
          {text}
        </Typography>
      ) : (
        text
      )}
      {tip && (
        <TipBubble variant="Informative" icon="Info" header={tip[0]} style={styles.tip}>
          <Typography variant="Description" color="SecondaryGrey">
            {tip[1]}
          </Typography>
        </TipBubble>
      )}
    </View>
  );
}

const Drawn = ({ children }: { children: ReactNode }) => (
  <View style={styles.drawn}>{children}</View>
);

/**
 * Without a user the answer is false, so the section for group creators stays hidden until one is
 * known.
 */
const useCanCreateGroup = () => !!useUser()?.canCreateGroup;

/** The width of the illustration on top. */
const TALKERS = 300;

/**
 * Learning hands onShow to whichever page is open, but only this one uses it. The type names just
 * the two pages that its links can lead to.
 */
export function LearningGroups({ onShow }: { onShow: (page: 'Requests' | 'Events') => void }) {
  // At a width of 400 the shift is the smaller of 40 and 50, so 40 to the left. At 360 it is the
  // smaller of 36 and 30, and 30 brings the centred picture exactly to the left edge. Below 300
  // the second value turns negative and the picture moves right instead: a width of 280 gives 10.
  const { width } = useDimensions();
  // The speech bubbles look better off the middle, but the picture stays on the page.
  const translateX = -Math.min(0.1 * width, (width - TALKERS) / 2);
  const canCreateGroup = useCanCreateGroup();

  // Takes the link presses of the marked-up text. The addresses are markers for pages within the
  // app and are not opened; one that is not listed here does nothing, so a new link in a
  // translation needs its own line.
  function follow(address: string) {
    if (address === '#requests') onShow('Requests');
    if (address === '#events') onShow('Events');
  }

  return (
    <>
      <Drawn>
        <Illustration.TalkingHeads width={TALKERS} style={{ transform: [{ translateX }] }} />
      </Drawn>
      <Section
        title={__('learning.groups.what.title')}
        text={
          <TypographyMarkup
            tags={{
              main: { variant: 'Paragraph', color: 'SecondaryGrey' },
              a: { color: 'ActionBlue' },
            }}
            onLinkPress={follow}
          >
            {__markup('learning.groups.what.body')}
          </TypographyMarkup>
        }
      />
      <Section
        title={__('learning.groups.start.title')}
        text={__('learning.groups.start.body')}
        tip={[__('learning.groups.start.tip_title'), __('learning.groups.start.tip_body')]}
      />
      <Drawn>
        <Illustration.BigHug width={200} height={100} />
      </Drawn>
      <Section
        title={__('learning.groups.friends.title')}
        text={__('learning.groups.friends.body')}
      />
      {canCreateGroup && (
        <Section
          title={__('learning.groups.admins.title')}
          text={__('learning.groups.admins.body')}
          tip={[__('learning.groups.admins.tip_title'), __('learning.groups.admins.tip_body')]}
        />
      )}
    </>
  );
}

/**
 * The pictures stand between the sections they introduce, so the order of the elements is the
 * layout. Only the last section depends on the user.
 */
export function LearningRequests() {
  const canCreateGroup = useCanCreateGroup();
  return (
    <>
      <Drawn>
        <Illustration.HighFive width={200} height={120} />
      </Drawn>
      <Section
        title={__('learning.requests.what.title')}
        text={__('learning.requests.what.body')}
      />
      <Section
        title={__('learning.requests.plan.title')}
        text={__('learning.requests.plan.body')}
        tip={[__('learning.requests.plan.tip_title'), __('learning.requests.plan.tip_body')]}
      />
      <Drawn>
        <Illustration.Clock width={130} height={120} />
      </Drawn>
      <Section
        title={__('learning.requests.time.title')}
        text={__('learning.requests.time.body')}
      />
      {canCreateGroup && (
        <Section
          title={__('learning.requests.admins.title')}
          text={__('learning.requests.admins.body')}
          tip={[__('learning.requests.admins.tip_title'), __('learning.requests.admins.tip_body')]}
        />
      )}
    </>
  );
}

/**
 * Has no hooks and no conditions, so everybody reads the same sections.
 */
export const LearningEvents = () => (
  <>
    <Drawn>
      <Illustration.ManOnACycle width={160} height={120} />
    </Drawn>
    <Section title={__('learning.events.what.title')} text={__('learning.events.what.body')} />
    <Section
      title={__('learning.events.repeat.title')}
      text={__('learning.events.repeat.body')}
      tip={[__('learning.events.repeat.tip_title'), __('learning.events.repeat.tip_body')]}
    />
    <Section
      title={__('learning.events.friends.title')}
      text={__('learning.events.friends.body')}
    />
    <Drawn>
      <Illustration.PointCircle width={160} height={120} />
    </Drawn>
    <Section
      title={__('learning.events.place.title')}
      text={__('learning.events.place.body')}
      tip={[__('learning.events.place.tip_title'), __('learning.events.place.tip_body')]}
    />
  </>
);

/**
 * Like the events page it is the same for everybody, and it takes no props although Learning
 * passes onShow.
 */
export const LearningPosts = () => (
  <>
    <Drawn>
      <Illustration.WomanOnComputer width={180} height={90} />
    </Drawn>
    <Section title={__('learning.posts.what.title')} text={__('learning.posts.what.body')} />
    <Section
      title={__('learning.posts.talk.title')}
      text={__('learning.posts.talk.body')}
      tip={[__('learning.posts.talk.tip_title'), __('learning.posts.talk.tip_body')]}
    />
  </>
);

/**
 * A picture has more room above than below, which ties it to the section that follows.
 */
const styles = StyleSheet.create({
  drawn: { alignItems: 'center', paddingTop: 24, paddingBottom: 8 },
  section: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  tip: { marginTop: 8 },
});
