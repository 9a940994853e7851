import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { useDimensions } from '@/hooks';
import { markup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Illustration } from '@/Interface/Illustrations';
import { Typography, TypographyMarkup } from '@/Interface/Typography';

interface SectionProps {
  title: string;
  text: ReactNode;
  tip?: [header: string, text: string];
}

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

const useCanCreateGroup = () => !!useUser()?.canCreateGroup;

/** The width of the illustration on top. */
const TALKERS = 300;

export function LearningGroups({ onShow }: { onShow: (page: 'Requests' | 'Events') => void }) {
  const { width } = useDimensions();
  // The speech bubbles look better off the middle, but the picture stays on the page.
  const translateX = -Math.min(0.1 * width, (width - TALKERS) / 2);
  const canCreateGroup = useCanCreateGroup();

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
        title="What is a group?"
        text={
          <TypographyMarkup
            tags={{
              main: { variant: 'Paragraph', color: 'SecondaryGrey' },
              a: { color: 'ActionBlue' },
            }}
            onLinkPress={follow}
          >
            {markup`A group is a place for people who want to do something together, such as the neighbours of a street or the volunteers of a harbour. In it you help each other with <a href="#requests">help requests</a>, meet at <a href="#events">events</a> and keep up with the news.`}
          </TypographyMarkup>
        }
      />
      <Section
        title="How do I get started?"
        text="Look for groups near you under Groups. Open one to read what it is about, and ask to join with a single tap."
        tip={[
          'Not every group is public',
          'Some groups can only be joined by invitation. You will find yours in your profile.',
        ]}
      />
      <Drawn>
        <Illustration.BigHug width={200} height={100} />
      </Drawn>
      <Section
        title="Everything is better with friends"
        text="Do you know somebody who would feel at home in your group? Invite them, and they can join right away."
      />
      {canCreateGroup && (
        <Section
          title="A tool for administrators"
          text="You decide who gets into your group, how information flows in it, and which features its members get: posts, events, help requests, or all of them."
          tip={[
            'The administrator is in control',
            'You can change all of this later, in the settings of the group.',
          ]}
        />
      )}
    </>
  );
}

export function LearningRequests() {
  const canCreateGroup = useCanCreateGroup();
  return (
    <>
      <Drawn>
        <Illustration.HighFive width={200} height={120} />
      </Drawn>
      <Section
        title="What is a help request?"
        text="Somebody needs a hand: with a sofa, a dog or a form to fill in. They ask their group, and whoever has the time offers to help."
      />
      <Section
        title="Plan first, then act"
        text="An offer opens a chat between the two of you. Agree there on when and where to meet, and on what to bring."
        tip={[
          'Stay safe',
          'Meet in a public place the first time, and never share passwords or bank details.',
        ]}
      />
      <Drawn>
        <Illustration.Clock width={130} height={120} />
      </Drawn>
      <Section
        title="Log the time you spent"
        text="Some groups report the hours that their volunteers put in. If yours does, you are asked for the time once the task is done."
      />
      {canCreateGroup && (
        <Section
          title="How administrators help"
          text="As an administrator you see the requests that nobody has answered yet. Pass them on to members who can help, or lend a hand yourself."
          tip={[
            'Help when it counts',
            'A short message from you often is all it takes to bring two people together.',
          ]}
        />
      )}
    </>
  );
}

export const LearningEvents = () => (
  <>
    <Drawn>
      <Illustration.ManOnACycle width={160} height={120} />
    </Drawn>
    <Section
      title="The lighter side of things"
      text="A walk along the fjord, a plant swap or soup for everybody: events bring people together close to home."
    />
    <Section
      title="Once, or every week"
      text="Events can repeat. Join a single date, or come back as often as you like."
      tip={[
        'Act fast',
        'Places can be limited, and some events close their list some days before.',
      ]}
    />
    <Section
      title="Bring somebody along"
      text="Sign up friends, children or guests together with yourself. Each gets a QR code, which is scanned at the door."
    />
    <Drawn>
      <Illustration.PointCircle width={160} height={120} />
    </Drawn>
    <Section
      title="In person or online"
      text="An event has an address or a link to a meeting. Either way you find it on the page of the event."
      tip={['Find your way', 'Events with an address also show on the map.']}
    />
  </>
);

export const LearningPosts = () => (
  <>
    <Drawn>
      <Illustration.WomanOnComputer width={180} height={90} />
    </Drawn>
    <Section
      title="What are posts?"
      text="Posts are messages to the whole group. Administrators share news in them, and members ask, tell and show what they are up to."
    />
    <Section
      title="Join the conversation"
      text="Write a comment under a post to answer it, or like it to show that you have read it."
      tip={['Everybody can read along', 'Comments are visible to the whole group.']}
    />
  </>
);

const styles = StyleSheet.create({
  drawn: { alignItems: 'center', paddingTop: 24, paddingBottom: 8 },
  section: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  tip: { marginTop: 8 },
});
