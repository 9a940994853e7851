/*
 * Draws the body of an event's page from top to bottom: attendees, date, organising unit,
 * description, place, and the author with the groups. Sections without content are left out, such
 * as the unit when there is no team. The visitor flag is passed down to the parts that navigate,
 * where it turns off the press but keeps the text. Links inside sentences go through Linked, which
 * expects markup, so names are escaped before they are put in.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import type { useTranslate } from '@/api';
import { __, __markup, escapeMarkup, markup } from '@/i18n';
import { Avatar, FaceRow } from '@/Interface/Avatar';
import { TypographyEmbeds } from '@/Interface/Embeds';
import { Tuvo } from '@/Interface/Illustrations';
import { TouchablePush } from '@/Interface/Pressable';
import { SurfaceSection } from '@/Interface/Surface';
import { Translate, TranslatePoweredByGoogle } from '@/Interface/Translate';
import { type TagLook, Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import { EventDate } from './EventDate';
import { EventLocation } from './EventLocation';

interface AboutProps {
  event: EventRecord;
  /** Looks, but goes nowhere. */
  isVisitor?: boolean;
}

/** Who comes, when, where, and who is behind it. */
export function EventAbout({
  event,
  text,
  isVisitor,
}: AboutProps & { text: ReturnType<typeof useTranslate> }) {
  // The description is drawn from the event even when text.translated is set; text drives the
  // credit and the translate control. The event passed in must therefore already hold the wording
  // to show.
  const { team, description } = event;
  return (
    <>
      <Attendees event={event} isVisitor={isVisitor} />
      <EventDate event={event} />
      {team && (
        <SurfaceSection>
          <Typography variant="Labels">{__('events.details.organized_by')}</Typography>
          <View style={styles.row}>
            <Avatar unit={team} size={24} />
            <Linked
              variant="Labels"
              isVisitor={isVisitor}
              onPress={() => Navigate.to('Unit', { _id: team._id })}
            >
              {markup`<a href="#unit">${escapeMarkup(team.name)}</a>`}
            </Linked>
          </View>
        </SurfaceSection>
      )}
      {!!description && (
        <SurfaceSection>
          <View style={styles.description}>
            <Typography role="heading" aria-level={2} variant="HeaderS">
              {__('events.details.description')}
            </Typography>
            <TypographyEmbeds variant="Paragraph">{description}</TypographyEmbeds>
            {text.translated && <TranslatePoweredByGoogle />}
            <Translate {...text} translated={!!text.translated} variant="Beige" />
          </View>
        </SurfaceSection>
      )}
      <EventLocation location={event.location} />
      <Background event={event} isVisitor={isVisitor} />
    </>
  );
}

function Attendees({ event, isVisitor }: AboutProps) {
  // Without canListAttendees a single avatar with no person stands in for the faces, while the
  // count still shows. With it, faces lacking a firstname field are filtered out, so the row can
  // hold fewer faces than the count says.
  const { _id, participantCount: count, participantFaces, canListAttendees } = event;
  if (count === 0) return null;
  // A visitor may see the faces but can't open the list, so this is narrower than
  // canListAttendees, which decides what is drawn.
  const isOpen = canListAttendees && !isVisitor;
  return (
    <TouchablePush
      scale={0.98}
      disabled={!isOpen}
      onPress={isOpen ? () => Navigate.to('EventParticipants', { _id }) : undefined}
      style={[styles.row, styles.attendees]}
    >
      {canListAttendees ? (
        <FaceRow size={32} avatars={participantFaces.filter((face) => 'firstname' in face)} />
      ) : (
        <Avatar size={32} />
      )}
      <Typography variant="Description">{__('events.details.going', { count })}</Typography>
    </TouchablePush>
  );
}

/** Who published the event, and where. */
function Background({ event: { _id, author, groups }, isVisitor }: AboutProps) {
  // Set when there is exactly one group. With none or with several it is undefined, and the
  // avatar, the name and the target of the press all follow from that.
  const [group] = groups.length === 1 ? groups : [];
  // One group gives its title; three give the counted text for 3, and the press then opens the
  // list of groups. With none, the name is put in without a link, so there is nothing to press.
  const name = escapeMarkup(group?.title ?? __('system.groups', { count: groups.length }));
  return (
    <SurfaceSection variant="Transparent">
      <View style={styles.row}>
        <Avatar user={author} size={24} />
        <Linked isVisitor={isVisitor} onPress={() => Navigate.to('Member', { _id: author._id })}>
          {__markup('events.details.author', { name: escapeMarkup(displayName(author)) })}
        </Linked>
      </View>
      <View style={styles.row}>
        {group ? <Avatar group={group} size={24} /> : <Tuvo noTypography width={24} height={24} />}
        <Linked
          isVisitor={isVisitor}
          onPress={() =>
            group
              ? Navigate.to('Group', { _id: group._id })
              : Navigate.to('EventGroups', { eventId: _id })
          }
        >
          {__markup('events.details.event_by', {
            group: groups.length > 0 ? markup`<a href="#groups">${name}</a>` : name,
          })}
        </Linked>
      </View>
    </SurfaceSection>
  );
}

interface LinkedProps {
  variant?: TagLook['variant'];
  isVisitor?: boolean;
  onPress: () => unknown;
  children: Parameters<typeof TypographyMarkup>[0]['children'];
}

/** A line with one link in it. */
function Linked({ variant = 'Paragraph', isVisitor, onPress, children }: LinkedProps) {
  // Both tags share the variant, so the link keeps the look of its line apart from weight and
  // colour. A visitor's link loses the blue, since it doesn't react.
  const tags = {
    main: { variant },
    a: { variant, weight: '600', color: isVisitor ? 'AlmostBlack' : 'ActionBlue' },
  } as const;
  // The handler ignores which link was pressed and calls the one onPress, so the href values in
  // the markup don't steer anything. That is why a line should hold a single link.
  return (
    <TypographyMarkup
      tags={tags}
      onLinkPress={() => void (!isVisitor && onPress())}
      style={styles.line}
    >
      {children}
    </TypographyMarkup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 4 },
  attendees: { marginHorizontal: 16, marginBottom: 4 },
  description: { gap: 8 },
  line: { flexShrink: 1 },
});
