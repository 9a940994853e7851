/*
 * Explains the calendar's signs in a card, with a sample day beside each text. The samples are
 * drawn by the same AgendaDay as the real calendars, so a change to its colours or arcs shows here
 * as well. Two fixed lists feed one shared layout: the first shows the arcs, the second the status
 * colours.
 */
import type { StatusByDateRecord } from '@protocol';
import { ScrollView, StyleSheet, View } from 'react-native';

import { __, __markup, type TextKey } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { type TagLook, Typography, TypographyMarkup } from '@/Interface/Typography';

import { AgendaDay } from './AgendaDay';
import { CardLayer } from './CardLayer';

interface Sample {
  day: string;
  text: TextKey;
  /**
   * Only what the sample is to show. Samples fills in the rest with neutral values.
   */
  status: Partial<StatusByDateRecord>;
}

/**
 * The dates give the number on the day and also serve as React keys, so they must differ within a
 * list. An open request draws the short arc, an agreement the long one.
 */
const forResponders: Sample[] = [
  { day: '2024-01-14', status: { open: 1 }, text: 'requests.list.help.for_responders_open' },
  {
    day: '2024-01-10',
    status: { userAgreements: 1 },
    text: 'requests.list.help.for_responders_agreed_by_you',
  },
];
/**
 * From the success colours (2) over the warning (1) to the error colours (0), matching the order
 * of the array in AgendaDay backwards.
 */
const forAdmins: Sample[] = [
  { day: '2024-01-28', status: { status: 2 }, text: 'requests.list.help.for_admins_level_2' },
  { day: '2024-01-25', status: { status: 1 }, text: 'requests.list.help.for_admins_level_1' },
  { day: '2024-01-02', status: { status: 0 }, text: 'requests.list.help.for_admins_level_0' },
];

/** What the colours and arcs of the calendars mean. */
export function CalendarHelp({ onClose }: { onClose: () => void }) {
  const title = __('requests.list.help.title');
  return (
    <CardLayer isBlurred label={title} onClose={onClose}>
      <TipBubble header={title} icon="Info" headerSize="Large" style={styles.bubble}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.samples}>
          <Samples title={__('requests.list.help.for_responders_title')} samples={forResponders} />
          <Samples title={__('requests.list.help.for_admins_title')} samples={forAdmins} />
        </ScrollView>
        <Button variant="Quaternary" onPress={onClose} style={styles.close}>
          {__('system.got_it')}
        </Button>
      </TipBubble>
    </CardLayer>
  );
}

function Samples({ title, samples }: { title: string; samples: Sample[] }) {
  // The defaults come before the sample's own status, which overrides them. A status of -1 means
  // no status colour, so the samples with arcs appear in today's colours, while those with a
  // status lose them to it. The drawn day is hidden from screen readers, and the text beside it
  // carries the meaning.
  return (
    <>
      <Typography role="heading" aria-level={3} variant="HeaderS" style={styles.title}>
        {title}
      </Typography>
      {samples.map(({ day, status, text }) => (
        <View key={day} style={styles.sample}>
          <View aria-hidden style={styles.day}>
            <AgendaDay
              size="Week"
              day={day}
              isToday
              status={{ _id: day, open: 0, userAgreements: 0, status: -1, ...status }}
            />
          </View>
          <TypographyMarkup tags={look} style={styles.text}>
            {__markup(text)}
          </TypographyMarkup>
        </View>
      ))}
    </>
  );
}

/**
 * Maps the tags in the translated texts to text styles. Samples reads it only when it renders, by
 * which time the module has been loaded, so it may stand below.
 */
const look: Record<string, TagLook> = {
  main: { variant: 'Description' },
  b: { variant: 'DescriptionBold' },
};

const styles = StyleSheet.create({
  bubble: { alignSelf: 'center', flexShrink: 1, width: '100%', maxWidth: 400 },
  samples: { gap: 8 },
  title: { marginTop: 8 },
  sample: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  day: { width: 40, alignItems: 'center' },
  text: { flex: 1 },
  close: { marginTop: 16 },
});
