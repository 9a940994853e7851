/*
 * Lists the groups an event was shared in and lets the person join one as a step towards the
 * event. Pressing a group loads its full record and then either joins it directly, after a
 * confirmation, or hands over to the join screen. A direct join ends with the celebration, which
 * carries the event along, and closes this modal. While a join runs, a veil with a spinner lies
 * over the screen.
 */
import { View } from 'react-native';

import { alreadyTold, confirmStep, ErrorAlert, serverClient, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { StackHeader } from '@/Interface/Header';
import { ActivitySpinner } from '@/Interface/Loading';
import { MainViewStaticDataList, type RowProps } from '@/Interface/MainView';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Navigate, type ScreenProps, useLeave } from '@/navigation';
import {
  GroupPair,
  GroupPairPlaceholder,
  type GroupPairRow,
  groupServerActions,
  toPairs,
} from '@/screens/groups';
import { withAlpha } from '@/utils';

import { celebrate } from '../GroupJoinSummary';
import { openDoor } from '../joinable';

/** Whoever wants to come to an event first joins one of the groups that it was shared in. */
export function EventJoinGroup({ route }: ScreenProps<'EventJoinGroup'>) {
  const styles = useStyles(themed);
  const {
    result: event,
    err,
    fetch,
  } = useMethod('v2:events.single', { eventId: route.params._id });
  const [processing, run] = useProcessing();
  const leave = useLeave();

  async function join(groupId: string) {
    // A failure is shown here and then thrown on, so that join stops before it reads a group it
    // doesn't have.
    const group = await serverClient.call('v2:groups.single', { groupId }).catch((failure) => {
      ErrorAlert(failure);
      throw failure;
    });
    const unit = openDoor(group);
    // The group asks for more than one press. The join screen receives leave as onJoined, so this
    // modal can be closed from there.
    if (!unit) return Navigate.immediate('GroupJoin', { _id: groupId, onJoined: leave });
    const isSure = await confirmStep({
      title: __('system.join_groupname', { groupName: group.title }),
      body: __('events.join_group.direct_join'),
      action: __('system.join_group'),
    });
    if (!isSure) return;
    // Agreeing without asking is sound here because openDoor yields no unit with terms of its own
    // to accept.
    await groupServerActions.requestToJoin(groupId, [
      { teamId: unit.teamId, agreedToTeamTerms: true },
    ]);
    // The event may be null in the result, whereas celebrate takes undefined for none.
    celebrate('joinFromEvent', event ?? undefined);
    leave();
  }

  // Rows are all that the list hands to its item component, so the press handler travels inside
  // each one. An event without groups gives no rows.
  const rows = toPairs(event?.groups ?? []).map((pair) => ({
    ...pair,
    onPressGroup: (groupId: string) => void run(() => join(groupId), alreadyTold),
  }));
  // The total is -1 until the event is there, which keeps an unfinished load apart from an event
  // with 0 rows. An error is passed on just as long as there is no event to show.
  return (
    <>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('events.join_group.title')}
        leftComponent="Close"
        backAction={leave}
      />
      <MainViewStaticDataList
        skipHeader
        data={rows}
        total={event ? rows.length : -1}
        error={event ? undefined : err}
        reloadData={() => void fetch()}
        ListHeaderComponent={
          <TipBubble
            variant="Informative"
            icon="Info"
            header={__('system.info')}
            style={styles.tip}
          >
            {__('events.join_group.tip.main')}
          </TipBubble>
        }
        ItemComponent={JoinablePair}
        ItemPlaceholderComponent={GroupPairPlaceholder}
      />
      {processing && (
        <View style={styles.veil}>
          <ActivitySpinner />
        </View>
      )}
    </>
  );
}

EventJoinGroup.navigationOptions = { headerShown: false };

interface JoinableRow extends GroupPairRow {
  onPressGroup: (groupId: string) => void;
}
const JoinablePair = (row: RowProps<JoinableRow>) => <GroupPair {...row} />;

/**
 * The veil fills its parent and lets the list shine through at an opacity of 0.66.
 */
const themed = createStyles(({ theme: { main } }) => ({
  tip: { margin: 16 },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(main.backgroundColor, 0.66),
  },
}));
