/*
 * Lays out what removing a unit from a group will affect, as a list of points that ends in the
 * button for it. The counts and the admin's name come ready from the server's warning, and the
 * texts are translations filled with them. The component stores nothing and removes nothing
 * itself: a press goes to the parent through onRemove, and the parent reports progress back
 * through isRemoving. A private component draws each point, so the points share one layout and one
 * treatment of the dark theme.
 */
import type { GroupRecord, MethodResult, ShortUnit } from '@protocol';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { __, __markup, escapeMarkup, type Markup } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { FormItem } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { displayName, injectProps } from '@/utils';

/**
 * Common prefix of the translation keys: `${TEXTS}.users.title` reads
 * 'groups.remove_collaborator.points.users.title'. Keys put together this way aren't found by
 * searching for the whole key, so search for the last parts when renaming one.
 */
const TEXTS = 'groups.remove_collaborator.points';

interface ConsequencesProps {
  group: GroupRecord;
  unit: ShortUnit;
  /**
   * Typed from the server method, so a change to its result shows up here as a type error.
   */
  effects: MethodResult<'v2:groups.removeCollabWarning'>;
  /**
   * Shows the button as busy while the parent's removal is running.
   */
  isRemoving: boolean;
  /**
   * Reports the press only. Asking for confirmation is left to the parent, so a new user of this
   * component has to bring its own.
   */
  onRemove: () => void;
}

/** What a group loses with one of its units. */
export function Consequences({ group, unit, effects, isRemoving, onRemove }: ConsequencesProps) {
  // Names are typed by people and end up inside markup, where a character such as < could
  // otherwise be read as the start of a tag. The escaped forms are meant for __markup only; in a
  // plain text the escapes themselves could show.
  const unitName = escapeMarkup(unit.name);
  const groupName = escapeMarkup(group.title);
  return (
    <MainViewList skipHeader>
      <View style={styles.pair}>
        <Avatar unit={unit} size={54} />
        <Icons.Unlink size={18} />
        <Avatar source={group} size={54} />
      </View>
      <TypographyMarkup tags={{ b: { variant: 'HeaderS' } }} style={styles.text}>
        {__markup('groups.remove_collaborator.description', { unitName, groupName })}
      </TypographyMarkup>

      <Consequence
        icon={<Icons.User />}
        title={__(`${TEXTS}.users.title`)}
        note={__(`${TEXTS}.users.notification`)}
      >
        {__markup(`${TEXTS}.users.body`, { count: effects.membersCount, unitName, groupName })}
      </Consequence>
      <Consequence icon={<Icons.Trend />} title={__(`${TEXTS}.requests_history.title`)}>
        {__markup(`${TEXTS}.requests_history.body`)}
      </Consequence>
      <Consequence icon={<Icons.Wave />} title={__(`${TEXTS}.unclosed_requests.title`)}>
        {__markup(`${TEXTS}.unclosed_requests.body`, {
          count: effects.unclosedRequestsCount,
          adminName: escapeMarkup(displayName(effects.admin)),
        })}
      </Consequence>
      <Consequence icon={<Icons.Checkmark />} title={__(`${TEXTS}.closed_requests.title`)}>
        {__markup(`${TEXTS}.closed_requests.body`, { count: effects.closedRequestsCount })}
      </Consequence>
      <Consequence icon={<Icons.Mail />} title={__(`${TEXTS}.invites.title`)}>
        {__markup(`${TEXTS}.invites.body`, { count: effects.invitesCount })}
      </Consequence>
      <Consequence
        icon={<Icons.Calendar />}
        title={__(`${TEXTS}.events.title`)}
        note={__(`${TEXTS}.events.notification`)}
      >
        {__markup(`${TEXTS}.events.body`, { count: effects.futureEventsCount, unitName })}
      </Consequence>

      <FormItem margin="Large" description={__('groups.remove_collaborator.footnote')}>
        <Button
          variant="Error"
          leftComponent={<Icons.Trash />}
          processing={isRemoving}
          onPress={onRemove}
        >
          {__('groups.remove_collaborator.action')}
        </Button>
      </FormItem>
    </MainViewList>
  );
}

interface ConsequenceProps {
  /**
   * Passed without size or colour, because the point sets both itself.
   */
  icon: ReactElement;
  title: string;
  /** Who will hear of it. */
  note?: string;
  /**
   * Markup rather than a plain string, so that counts and names can stand out in bold; what is put
   * into it has to be escaped by the caller.
   */
  children: Markup;
}

/**
 * Draws one point: the icon on a tinted square, then the title, the body and, if there is one, the
 * note. Without a note its box is left out entirely.
 */
function Consequence({ icon, title, note, children }: ConsequenceProps) {
  // The tinted grounds are dark in the dark theme, where their own colours can't be read on them.
  const isDark = useTheme().name === 'dark';
  // Used for both the bell and the words of the note, so they switch together.
  const noteColor = isDark ? 'White' : 'ActionBlue';
  return (
    <View style={styles.card}>
      <Surface variant="Error" style={styles.icon}>
        {injectProps(icon, { size: 24, color: isDark ? 'White' : 'Error' })}
      </Surface>
      <View style={styles.body}>
        <Typography role="heading" variant="HeaderS">
          {title}
        </Typography>
        <TypographyMarkup
          tags={{
            main: { variant: 'Description', color: 'SecondaryGrey' },
            b: { variant: 'DescriptionBold' },
          }}
        >
          {children}
        </TypographyMarkup>
        {note && (
          <Surface variant="ActionBlueTint" style={styles.note}>
            <Icons.Notification size={16} color={noteColor} />
            <Typography variant="SmallDescription" color={noteColor} style={styles.words}>
              {note}
            </Typography>
          </Surface>
        )}
      </View>
    </View>
  );
}

/**
 * Both body and words take flex: 1 so that long texts wrap within the row beside their icon
 * instead of running past its edge.
 */
const styles = StyleSheet.create({
  pair: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginTop: 12,
  },
  text: { margin: 16 },
  card: { flexDirection: 'row', gap: 16, marginHorizontal: 16, marginVertical: 12 },
  icon: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  body: { flex: 1, gap: 4 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4, padding: 8 },
  words: { flex: 1 },
});
