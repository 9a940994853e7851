/*
 * Shows the present week's bars and figures on a card that opens MyTime and, while entries await
 * submission, a reminder that opens MyTimeAwaiting. The hours come from useSummary and the count
 * from the store, so either can change without the other.
 */
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/core/store';
import { useNow } from '@/hooks';
import { __, __markup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { ShadowStrength } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import { Navigate } from '@/navigation';

import { Bars, Stats } from './Bars';
import { kinds, slotsOf } from './periods';
import { totalPendingDuration } from './slices';
import { useSummary } from './useSummary';

/** This week's hours, and a word about those that are missing. */
export function MyTimeWidget() {
  // Widget is a component of its own so that its hooks, with the summary they ask for, run only
  // when the feature is on.
  const { MY_TIME } = useFeatures();
  return MY_TIME && <Widget />;
}

function Widget() {
  const { main } = useTheme();
  const { summary } = useSummary('Weekly', 0);
  // MyTimeAwaiting writes this count once its list has a total, so the reminder follows what is
  // submitted there.
  const awaited = totalPendingDuration.useSelector();
  const now = useNow();
  // The summary may still be undefined here. The slots are made without it too, and Bars counts
  // missing hours as zero, so the columns stand before the answer comes.
  const slots = slotsOf('Weekly', now, 0, summary);
  const { startOf, labelOf } = kinds.Weekly;

  // Bars gets no onPress, so its columns are plain views and a tap on them counts for the card as
  // a whole. The reminder stands outside the card because it leads to a different screen.
  return (
    <View style={styles.widget}>
      <TouchablePush
        variant="Tertiary"
        onPress={() => void Navigate.to('MyTime')}
        style={[styles.card, ShadowStrength[2]]}
      >
        <View style={styles.heading}>
          <View style={styles.title}>
            <Typography variant="Labels">{__('profile.my_time.title')}</Typography>
            <Typography variant="SmallDescription" color="SecondaryGrey">
              {labelOf(startOf(now, 0))}
            </Typography>
          </View>
          <Typography variant="Input" color="ActionBlue">
            {`${__('system.see_all')} →`}
          </Typography>
        </View>
        <Bars slots={slots} barHeight={32} />
        <Stats slots={slots} />
      </TouchablePush>
      {awaited > 0 && (
        <TouchablePush scale={0.98} onPress={() => void Navigate.to('MyTimeAwaiting')}>
          <TipBubble
            variant="Warning"
            icon="Warning"
            header={__('profile.my_time.tip.submit_hours_header')}
            style={styles.reminder}
          >
            <TypographyMarkup tags={{ main: { variant: 'Description' } }}>
              {__markup('profile.my_time.tip.submit_hours_message', { count: awaited })}
            </TypographyMarkup>
          </TipBubble>
          <View style={[styles.arrow, { backgroundColor: main.backgroundColor }]}>
            <Icons.Arrow direction="Right" size={18} color="Warning" />
          </View>
        </TouchablePush>
      )}
    </View>
  );
}

/**
 * The card needs little padding at the bottom, since Stats already adds 8 below its figures.
 */
const styles = StyleSheet.create({
  widget: { gap: 12, marginHorizontal: 16, marginVertical: 12 },
  card: { padding: 16, paddingBottom: 4, borderRadius: 12 },
  heading: { flexDirection: 'row', alignItems: 'flex-start', marginBottom: 12 },
  title: { flex: 1 },
  // The arrow stands beside the texts.
  reminder: { paddingRight: 36 },
  arrow: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
