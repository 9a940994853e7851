/*
 * Draws a row of equally wide cards that lead to the requests, events and notices of a feed.
 * `FeedShortcuts` turns the summary cards into one record by kind, drops the kinds without a card,
 * and works out a single title size from the width left to each. `FeedShortcutsItem` draws one
 * card; a press calls `openList` with the group, if there is one, and the person's right to
 * create.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useDimensions } from '@/hooks';
import { __ } from '@/i18n';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { commonSize, Typography, useFit } from '@/Interface/Typography';

import { type FeedKind, feedKinds, useOpenList } from './kinds';

/** A kind that is switched off has no card, and so no shortcut. */
export interface SummaryCards {
  requestSummaryCard?: { requestsCount?: number; canCreateRequest?: boolean };
  eventsSummaryCard?: { upcomingEvents?: number; canCreateEvent?: boolean };
  noticesSummaryCard?: { newNoticesCount?: number; canCreateNotice?: boolean };
}

interface FeedShortcutsProps {
  cards: SummaryCards;
  /** The lists then open for this group alone. */
  groupId?: string;
  style?: StyleProp<ViewStyle>;
}

/** The ways to the help requests, events and posts, each with its count. */
export function FeedShortcuts({ cards, groupId, style }: FeedShortcutsProps) {
  const openList = useOpenList();
  const { width } = useDimensions();
  const { requestSummaryCard: requests, eventsSummaryCard: events } = cards;
  const { noticesSummaryCard: notices } = cards;
  // The hooks above have to run before this return, since React needs the same hooks in the same
  // order on each render.
  if (!requests && !events && !notices) return null;

  // An absent card leaves its entry undefined, and the filter below relies on that. A card with a
  // count of 0 is still an object, so its shortcut stays.
  const shortcuts = {
    requests: requests && {
      count: requests.requestsCount,
      right: { canCreateRequest: requests.canCreateRequest },
    },
    events: events && {
      count: events.upcomingEvents,
      right: { canCreateEvent: events.canCreateEvent },
    },
    notices: notices && {
      count: notices.newNoticesCount,
      right: { canCreateNotice: notices.canCreateNotice },
    },
  };

  const shown = feedKinds.filter(({ kind }) => shortcuts[kind]);
  const titles = shown.map(({ title }) => __(title));
  // The text width inside one card: the screen less outer margins and gaps, shared out, less the
  // card's own padding. At a width of 375 with three cards that is (375 - 32 - 16) / 3 - 16 = 93.
  // The early return leaves at least one kind in `shown`, so the division is not by zero.
  const room = (width - 2 * MARGIN - (shown.length - 1) * GAP) / shown.length - 2 * PADDING;
  // One size serves all titles, so that the cards look alike. It does not fall below 12; a title
  // that is still too long has a second line to use.
  const titleSize = Math.max(12, commonSize(titles, room, 16));

  return (
    <View style={[styles.row, style]}>
      {shown.map(({ kind }, index) => {
        // `titles` was mapped from `shown`, so the index fits both. A missing count is told as 0,
        // and `groupId` joins the params only when it is set.
        const shortcut = shortcuts[kind];
        return (
          shortcut && (
            <FeedShortcutsItem
              key={kind}
              kind={kind}
              title={titles[index] ?? ''}
              titleSize={titleSize}
              label={__(`home.dashboard.${kind}.shortLabel`, { count: shortcut.count ?? 0 })}
              onPress={() => openList(kind, { ...(groupId && { groupId }), ...shortcut.right })}
            />
          )
        );
      })}
    </View>
  );
}

/**
 * The styles and the sum for the title width use these same numbers, so a change here keeps the
 * two in step.
 */
const MARGIN = 16;
const GAP = 8;
const PADDING = 8;

const looks = {
  requests: { icon: 'Wave', ground: 'BlueSky', ink: 'BlueSkyDark' },
  events: { icon: 'Calendar', ground: 'Salmon', ink: 'SalmonDark' },
  notices: { icon: 'Post', ground: 'FreshMintTint', ink: 'FreshMintDark' },
} as const;

interface FeedShortcutsItemProps {
  kind: FeedKind;
  title: string;
  titleSize: number;
  label: string;
  onPress: () => void;
}

/**
 * The line height follows the given size, for instance 12 * 1.4 = 16.8.
 */
function FeedShortcutsItem({ kind, title, titleSize, label, onPress }: FeedShortcutsItemProps) {
  const { icon, ground, ink } = looks[kind];
  const Icon = Icons[icon];
  const fit = useFit();

  return (
    <TouchablePush aria-label={`${title}, ${label}`} onPress={onPress} style={styles.item}>
      <Surface variant="Elevated" style={styles.card}>
        <Surface variant={ground} style={styles.circle}>
          <Icon size={24} color={ink} />
        </Surface>
        <Typography
          variant="HeaderS"
          numberOfLines={2}
          style={{ fontSize: titleSize, lineHeight: titleSize * 1.4 }}
        >
          {title}
        </Typography>
        <Typography {...fit} variant="MiniSemibold" color={ink} numberOfLines={2}>
          {label}
        </Typography>
        <Icons.Arrow direction="Right" color="ActionBlue" size={16} style={styles.arrow} />
      </Surface>
    </TouchablePush>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, marginHorizontal: MARGIN },
  item: { flex: 1, minWidth: 0, borderRadius: 12 },
  card: { flexGrow: 1, paddingHorizontal: PADDING, paddingVertical: 12 },
  circle: {
    width: 42,
    height: 42,
    marginBottom: 8,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrow: { position: 'absolute', top: 12, right: 10 },
});
