/*
 * Draws the cards of a feed in many states, from requests and events to groups, welcome posts and
 * older cards. Sample records get a press handler at module level and are then spread into the
 * cards, where the props written after the spread create the state on show. Dates are set relative
 * to the present, so coming and past examples stay that way whenever the page is opened. The page
 * itself keeps no state.
 */
import { StyleSheet, View } from 'react-native';

import { CardEvent, CardEventPlaceholder } from '@/screens/events';
import { CardGroup, CardGroupPlaceholder, FeedListFooter } from '@/screens/groups';
import { DismissableWelcomeNotice } from '@/screens/groupAdmin';
import { CardNoticeDeprecated, OlderCardRequest } from '@/screens/home';
import { CardRequest, CardRequestPlaceholder } from '@/screens/requests';

import {
  action,
  inHours,
  offer,
  sampleEvent,
  sampleGroup,
  sampleNotice,
  sampleRequest,
  summary,
} from '../feedSamples';
import { nothing, Section } from '../kit';

/**
 * The handler is merged in once here, so each card that spreads the record is pressable without
 * naming onPress again.
 */
const request = { ...sampleRequest, onPress: nothing };
const event = { ...sampleEvent, onPress: nothing };
const group = { ...sampleGroup, onPress: nothing };

/**
 * Borrows the author of the sample event as sender, so the welcome posts need no person of their
 * own.
 */
const welcome = {
  group,
  text: 'Good to have you here! Say hello in the feed.',
  sender: event.author,
};

/**
 * One summary with several offers and an action, shared by the queued request and the older
 * request card. A change here shows in both.
 */
const offers = summary(
  offer('in-dialog', 'In dialogue with Bilal'),
  offer('agreed', 'Agreed with Clara'),
  offer('pending', 'Waiting for David'),
  offer('duration', '2 hours registered'),
  action('contact', 'Go to the conversation'),
);
/**
 * A two-hour span that ended a day ago: 26 hours back to 24 hours back. It is worked out once,
 * when the module loads, while the inHours calls inside the component run again on each render.
 */
const yesterday = { startDate: inHours(-26), endDate: inHours(-24) };

export function FeedCardsPage() {
  // Order matters in these props, because a later one wins. In the past events, yesterday comes
  // after event and so replaces its dates; moved before it, the dates of the sample would win
  // wherever it has them. In the same way title="" blanks the title that the request brings along.
  // The first request runs from 48 to 49.5 hours ahead, which makes it an hour and a half long.
  return (
    <>
      <Section title="Help requests" bleed>
        <View>
          <CardRequest
            {...request}
            startDate={inHours(48)}
            endDate={inHours(49.5)}
            statusSummary={summary(action('request', 'I can help'))}
          />
          <CardRequest {...request} isQueued statusSummary={offers} />
          <CardRequest {...request} title="" statusSummary={summary(offer('expired', 'Expired'))} />
          <CardRequestPlaceholder />
        </View>
      </Section>

      <Section
        title="Events"
        note="Coming, live, cancelled, and over in a feed and in a list."
        bleed
      >
        <View>
          <CardEvent {...event} rsvpDate={inHours(36)} repeat={{ frequency: 'WEEKLY' }} />
          <CardEvent
            {...event}
            name="Open workshop"
            startDate={inHours(-1)}
            rsvpDate={inHours(-30)}
            seats={8}
            isParticipant
            tickets={[{ _id: 'pass', userId: 'guest', addedBy: 'me', user: event.author }]}
          />
          <CardEvent {...event} name="Winter swim" isCancelled />
          <CardEvent {...event} {...yesterday} name="Soup evening" seats={-1} tab="Upcoming" />
          <CardEvent {...event} {...yesterday} name="Quiz" seats={10} canListAttendees={false} />
          <CardEventPlaceholder />
        </View>
      </Section>

      <Section title="Groups">
        <View style={styles.pair}>
          <CardGroup {...group} likedByUser style={styles.half} />
          <CardGroup
            {...group}
            title="Friends of the library"
            showBadge
            requestsToJoinCount={3}
            style={styles.half}
          />
        </View>
        <View style={styles.pair}>
          <CardGroup {...group} title="Choir" hasRequestedToJoin style={styles.half} />
          <CardGroupPlaceholder style={styles.half} />
        </View>
        <CardGroup {...group} title="Allotment gardens" variant="Large" showFavorite />
      </Section>

      <Section title="Welcome posts" note="Swipe them away, or close them." bleed>
        <View>
          <DismissableWelcomeNotice {...welcome} />
          <DismissableWelcomeNotice {...welcome} unit={{ name: 'Harbour Volunteers' }} />
        </View>
      </Section>

      <Section title="The end of a feed">
        <FeedListFooter scrollToTop={nothing} />
      </Section>

      <Section title="Older cards" note="No screen draws them any more." bleed>
        <View>
          <OlderCardRequest {...request} statusSummary={offers} />
          <CardNoticeDeprecated {...sampleNotice} showUnreadBadge />
        </View>
      </Section>
    </>
  );
}

/**
 * Both cards of a pair take an equal share of what the gap leaves: in a row 372 wide, (372 - 12) /
 * 2 = 180 each.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
