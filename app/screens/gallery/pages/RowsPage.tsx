/*
 * Lays out sample list rows in four full-bleed sections: general rows, people, groups and loading
 * placeholders. The page keeps no state and computes nothing; what varies from row to row is the
 * set of props, so each row stands for one combination of marks, borders and disabled state. Rows
 * that take a press all receive the kit's `nothing`.
 */
import { View } from 'react-native';
import { Badge } from '@/Interface/Badge';
import { Icons } from '@/Interface/Icons';
import { Label } from '@/Interface/Label';
import { ListGroupItem, ListItem, ListItemPlaceholder, ListUserItem } from '@/Interface/ListItem';
import { Typography } from '@/Interface/Typography';
import { nothing, Section } from '../kit';
import { people, picture } from '../samples';

/**
 * Taken by position, so reordering the samples changes who appears in which row. At least three
 * people are needed, or the later rows get no user.
 */
const [anna, bilal, clara] = people;
/**
 * Carries names only, with no `_id` or picture, and its row shows both the admin and the owner
 * mark beside the long text.
 */
const longName = { firstname: 'Maximiliana Charlotte', lastname: 'Bjørnstjerne-Hohenberg' };

/**
 * The `first` and `last` flags are set by hand on the outer rows under People, so a row added at
 * either end has to take the flag over. Bilal is spread into a new object, which leaves the shared
 * sample without the extra `verifyByIdPorten`.
 */
export function RowsPage() {
  return (
    <>
      <Section title="Rows" bleed>
        <View>
          <ListItem
            leftComponent={<Icons.Notification />}
            rightComponent={<Badge value={4} />}
            border={{ bottom: true }}
            onPress={nothing}
          >
            <Typography variant="Labels">Notifications</Typography>
          </ListItem>
          <ListItem variant="Table" leftComponent={<Icons.Settings />} border={{ bottom: true }}>
            <Typography variant="Labels">A row of a table</Typography>
          </ListItem>
        </View>
      </Section>
      <Section title="People" bleed>
        <View>
          <ListUserItem first user={anna} groupOwner onPress={nothing} />
          <ListUserItem user={{ ...bilal, verifyByIdPorten: true }} unitAdmin onPress={nothing}>
            Red Oak Volunteers
          </ListUserItem>
          <ListUserItem user={longName} unitAdmin groupOwner />
          <ListUserItem
            last
            disabled
            user={clara}
            rightComponent={<Label size="Small">Added</Label>}
          />
        </View>
      </Section>
      <Section title="Groups" bleed>
        <View>
          <ListGroupItem title="Fjord walkers" coverImage={{ secure_url: picture }} canRequest />
          <ListGroupItem title="Homework help" canContribute canRequest border={{ top: true }} />
          <ListGroupItem title="Language café" canContribute disabled border={{ top: true }} />
        </View>
      </Section>
      <Section title="Loading" bleed>
        <View>
          <ListItemPlaceholder />
          <ListItemPlaceholder />
        </View>
      </Section>
    </>
  );
}
