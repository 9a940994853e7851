/*
 * Shows what is known of a group as a list of sections, fed by the live record that the route's
 * `_id` selects. The record passes through a wrapper for loading and refusal first, so the drawing
 * code receives a loaded group. Optional sections are left out when their data is missing, while
 * the title and the organization stand in every case. A press on a collaborating unit opens that
 * unit's own screen with the ids of both group and unit. The section wrapper is exported, and the
 * screen of a single unit builds on it too.
 */
import type { GroupRecord } from '@protocol';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, compareNames } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Icons } from '@/Interface/Icons';
import { ListItem, ListUserItem } from '@/Interface/ListItem';
import { MainViewList } from '@/Interface/MainView';
import { PlaceMap } from '@/Interface/Map';
import { ReadMore } from '@/Interface/ReadMore';
import { LiveRecord } from '@/Interface/States';
import { SurfaceSection } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { Navigate, type ScreenProps } from '@/navigation';
import { useGroup } from '@/screens/groups';
import { Location, parseLocationLabel } from '@/utils';

import { ContactPerson } from './ContactPerson';

/** What there is to know about a group beside its feed. */
export function GroupAbout({ route }: ScreenProps<'GroupAbout'>) {
  return (
    <LiveRecord
      record={useGroup(route.params._id)}
      refusal={__('groups.details.error.general.title')}
      Placeholder={NoPlaceholder}
    >
      {(group) => <GroupAboutScreen group={group} />}
    </LiveRecord>
  );
}

/**
 * Defined once outside the component, so it keeps its identity between renders. It draws nothing,
 * which leaves the screen blank until there is a record.
 */
const NoPlaceholder = () => null;

function GroupAboutScreen({ group }: { group: GroupRecord }) {
  const { _id, title, description, account, contact, author, sharedWithGroups, location } = group;
  // Sorting works in place, so the list is copied first. Otherwise a render would change the order
  // inside the record itself.
  const units = [...sharedWithGroups].sort((a, b) => compareNames(a.team.name, b.team.name));
  const place = new Location(location);
  // Coordinates come with the longitude first: [10.7, 59.9] gives longitude 10.7 and latitude
  // 59.9. Without a point both become 0, and the map is left out while the label stays. A single 0
  // does no harm, so a place on the equator keeps its map.
  const [longitude, latitude] = location?.point?.coordinates ?? [0, 0];

  // The double negation turns an empty description into false, so that no bare string becomes a
  // child of the list. Among the units the top border begins at index 1, which puts lines between
  // the rows and none above the first.
  return (
    <MainViewList title={title} alwaysShowTitle>
      {!!description && (
        <Section title={__('system.about')}>
          <ReadMore mode="Linkify" variant="Description">
            {description}
          </ReadMore>
        </Section>
      )}
      <Section title={__('system.organization')}>
        <View style={styles.rows}>
          <ListItem leftComponent={<Avatar account={account} size={40} />}>
            <Typography variant="Labels">{account.name}</Typography>
          </ListItem>
        </View>
      </Section>
      {contact && <ContactPerson person={contact} />}
      {units.length > 0 && (
        <Section title={__('system.collaborating_units')}>
          <View style={styles.rows}>
            {units.map(({ teamId: unitId, team }, index) => (
              <ListItem
                key={unitId}
                leftComponent={<Avatar unit={team} size={40} />}
                rightComponent={<Icons.Arrow direction="Right" color="ActionBlue" />}
                border={{ top: index > 0 }}
                onPress={() => Navigate.to('GroupAboutCollaborator', { groupId: _id, unitId })}
              >
                <Typography variant="Labels" numberOfLines={2}>
                  {team.name}
                </Typography>
              </ListItem>
            ))}
          </View>
        </Section>
      )}
      {author && (
        <Section title={__('groups.general.contact')}>
          <View style={styles.rows}>
            <ListUserItem first last user={author} />
          </View>
        </Section>
      )}
      {location && (
        <SurfaceSection
          leftComponent={<Icons.MapPin />}
          footer={
            (!!latitude || !!longitude) && (
              <PlaceMap
                still
                label={parseLocationLabel(location)}
                region={place.getRegion()}
                point={{ latitude, longitude }}
                style={styles.map}
              />
            )
          }
        >
          <Typography variant="HeaderS">{parseLocationLabel(location)}</Typography>
        </SurfaceSection>
      )}
    </MainViewList>
  );
}

interface SectionProps {
  title: string;
  children: ReactNode;
}

/**
 * Puts a heading and its content on one surface. The level 2 tells assistive technology that the
 * section ranks below the screen's title.
 */
export const Section = ({ title, children }: SectionProps) => (
  <SurfaceSection>
    <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.heading}>
      {title}
    </Typography>
    {children}
  </SurfaceSection>
);

/**
 * The map rounds its lower corners only, as it closes the section in the place of a footer.
 */
const styles = StyleSheet.create({
  heading: { marginBottom: 4 },
  // Over the paddings of section and row: the faces stand under the heading, and as near to the edge.
  rows: { marginHorizontal: -32, marginBottom: -8 },
  map: { height: 194, borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
});
