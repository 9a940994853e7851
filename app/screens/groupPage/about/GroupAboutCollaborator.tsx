/*
 * Shows one collaborating unit of a group, from its cover and contact person to its members and
 * rights. A single hook delivers group and unit together from the route's params. The group drives
 * the loading and refusal states, and the unit is looked at only once the group is there. The
 * rights are worked out from both records, because some of them count only while the group has the
 * matching feature switched on.
 */
import type { GroupCollaboratorRecord, GroupRecord } from '@protocol';
import { GroupMemberAccess } from '@protocol/constants';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { CardCover } from '@/Interface/Card';
import type { HeaderOptions } from '@/Interface/Header';
import { Icons } from '@/Interface/Icons';
import { Loading } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';
import { LiveRecord, NotFound } from '@/Interface/States';
import { Typography, TypographyLinkify } from '@/Interface/Typography';
import type { ScreenProps } from '@/navigation';
import { type Permission, PermissionRows, useGroupUnit } from '@/screens/groups';

import { Faces } from '../Faces';
import { ContactPerson } from './ContactPerson';
import { Section } from './GroupAbout';

/** One of the units that work together in a group. */
export function GroupAboutCollaborator({ route }: ScreenProps<'GroupAboutCollaborator'>) {
  // The first entry of the tuple holds both records, and the rest is their common state. Below,
  // the tuple is put together again with the group alone in front, which is the shape that the
  // wrapper takes.
  const [{ group, unit }, ...state] = useGroupUnit(route.params);
  // The group can be there while the unit is not, and then the not-found state takes the place of
  // the screen.
  return (
    <LiveRecord
      record={[group, ...state]}
      refusal={__('groups.details.error.general.title')}
      Placeholder={Loading}
    >
      {(shown) => (unit ? <CollaboratorScreen group={shown} unit={unit} /> : <NotFound />)}
    </LiveRecord>
  );
}

// The header names only the kind of screen. Which unit it is stands as a heading in the content,
// and the group's title comes as the subtitle.
GroupAboutCollaborator.navigationOptions = (): HeaderOptions => ({
  title: __('system.collaborating_unit'),
  alwaysShowTitle: true,
});

interface CollaboratorScreenProps {
  group: GroupRecord;
  unit: GroupCollaboratorRecord;
}

function CollaboratorScreen({ group, unit }: CollaboratorScreenProps) {
  const { team, contact, showMembers, faces, facesCount, description } = unit;
  // A unit that shows its members but has no faces gets no member section, so no heading stands
  // over an empty space.
  return (
    <MainViewList subtitle={group.title}>
      {team.coverImage && <CardCover image={team.coverImage} style={styles.cover} />}
      <View style={styles.heading}>
        <Avatar unit={team} size={48} />
        <Typography role="heading" variant="HeaderM" style={styles.name}>
          {team.name}
        </Typography>
      </View>
      {contact && <ContactPerson person={contact} />}
      {/* Outside the group, nobody sees who they are. */}
      {showMembers && faces.length > 0 && (
        <Section title={__('system.members')}>
          <Faces faces={faces} count={facesCount} />
        </Section>
      )}
      <Section title={__('system.permissions')}>
        <PermissionRows permissions={rightsOfUnit(group, unit)} />
      </Section>
      {!!description && (
        <Section title={__('system.about')}>
          <TypographyLinkify variant="Description">{description}</TypographyLinkify>
        </Section>
      )}
    </MainViewList>
  );
}

/**
 * Builds the rows in a fixed order. The first two choose between two wordings, so they are there
 * for every unit, while the last three may drop out. With requests on, events off, `canRequest`
 * and `canCreateEvents` true and `canContribute` false, three rows remain: access, visibility of
 * members and the right to request.
 */
function rightsOfUnit(group: GroupRecord, unit: GroupCollaboratorRecord) {
  const { featureRequestsEnabled: hasRequests, featureEventsEnabled: hasEvents } = group;
  // Only this one access value counts as public. Every other value gets the closed lock and the
  // private label.
  const isOpen = unit.access === GroupMemberAccess.PUBLIC_OPEN;
  const rows: (Permission | false)[] = [
    isOpen
      ? { icon: <Icons.Lock open />, label: __('groups.general.priviliges.is_public') }
      : { icon: <Icons.Lock />, label: __('groups.general.priviliges.is_private') },
    unit.showMembers
      ? { icon: <Icons.Eye />, label: __('groups.general.priviliges.show_members') }
      : { icon: <Icons.EyeOff />, label: __('groups.general.priviliges.hide_members') },
    hasRequests && unit.canRequest && { icon: '📝', label: __('system.can_request') },
    hasRequests && unit.canContribute && { icon: '👋', label: __('system.can_contribute') },
    hasEvents && unit.canCreateEvents && { icon: '🗓️', label: __('system.can_create_events') },
  ];
  return rows.filter((row) => row !== false);
}

/**
 * The name may shrink below its natural width, so a long one wraps beside the avatar and does not
 * run past the edge.
 */
const styles = StyleSheet.create({
  cover: { height: 160, marginTop: 8, marginHorizontal: 16, borderRadius: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  name: { flexShrink: 1, minWidth: 0 },
});
