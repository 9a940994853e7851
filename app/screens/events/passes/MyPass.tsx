/*
 * Shows whether the person goes, in a heading and a row with their name and a checkbox, and ends
 * with the heading for the guests who follow. A press only calls `onPress`, and nothing moves
 * until the caller passes another `isGoing`. The heading, the checkbox, the dimming and the card's
 * position all follow from that one value.
 */
import { StyleSheet, View } from 'react-native';

import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Checkbox } from '@/Interface/Controls';
import { ActivitySpinner } from '@/Interface/Loading';
import { EasedView } from '@/Interface/Motion';
import { Surface } from '@/Interface/Surface';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { NumberedRow, TAB } from './NumberedRow';

interface MyPassProps {
  /**
   * If false, the card moves left by `TAB`, 36, and covers the part of the tab that can be seen,
   * so the number 1 disappears. If true, it rests at 0 beside the number.
   */
  isGoing: boolean;
  /**
   * Puts a spinner in the checkbox's place, so there is nothing to press a second time while an
   * answer is under way.
   */
  processing?: boolean;
  onPress: () => void;
}

/** Whether the person goes too, over the question whom they bring. */
export function MyPass({ isGoing, processing, onPress }: MyPassProps) {
  // Comes from the store and not from a ticket, so the row has a name even if the person holds no
  // pass.
  const user = useUser();
  // Only the heading changes its words. The checkbox keeps one label and gives the answer by its
  // value, so the two can't contradict each other.
  const answer = __(isGoing ? 'system.will_go' : 'system.will_not_be_going');
  return (
    <View style={styles.part}>
      <Typography role="heading" aria-level={2} variant="HeaderS" style={styles.text}>
        {answer}
      </Typography>
      <NumberedRow order={1}>
        <EasedView duration={150} style={{ transform: [{ translateX: isGoing ? 0 : -TAB }] }}>
          <Surface variant="Elevated" style={styles.card}>
            <View style={[styles.person, !isGoing && styles.dimmed]}>
              <Avatar user={user} size={32} />
              <Typography variant="Labels" numberOfLines={1} style={styles.name}>
                {displayName(user)}
              </Typography>
            </View>
            {processing ? (
              <ActivitySpinner />
            ) : (
              <Checkbox
                variant="Grey"
                aria-label={__('system.will_go')}
                value={isGoing}
                onPress={onPress}
              />
            )}
          </Surface>
        </EasedView>
      </NumberedRow>
      <View style={[styles.text, styles.question]}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__('events.join.confirm.header_title')}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey">
          {__('events.join.confirm.header_description')}
        </Typography>
      </View>
    </View>
  );
}

/**
 * `person` and `name` take the free width, so a long name is cut to its one line and the control
 * at the end keeps its room.
 */
const styles = StyleSheet.create({
  part: { gap: 12, paddingTop: 16 },
  text: { marginHorizontal: 16 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, padding: 12 },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  dimmed: { opacity: 0.5 },
  name: { flex: 1 },
  question: { gap: 4, marginTop: 20 },
});
