/*
 * Shows which groups demand a proven identity and offers two ways on: to verify for all of them or
 * to leave them all. Both work on the ids of the groups passed in, and each has a busy flag that
 * disables the other's button. Leaving is confirmed in LeaveDrawer first, which names the groups
 * and warns where one would lose its last leader. The caller closes the screen once its list of
 * groups is empty.
 */
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __, __markup, escapeMarkup } from '@/i18n';
import { TipBubble } from '@/Interface/Bubbles';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { Typography, TypographyMarkup } from '@/Interface/Typography';
import {
  CardGroup,
  type CardGroupProps,
  groupServerActions,
  isLastLeader,
  useGroup,
} from '@/screens/groups';
import { useVerifyByIDPortenNorway } from '@/screens/onboarding';
import { smartJoin } from '@/utils';

const TEXTS = 'groups.collaborator_settings.verify';
/**
 * With five groups, two cards appear and the button below them counts all five; with two or fewer
 * there is no button.
 */
const SHOWN_GROUPS = 2;

interface ReviewChangesProps {
  groups: CardGroupProps[];
  onShowAll: () => void;
}

/** Which groups ask for what, and the two ways on. */
export function ReviewChanges({ groups, onShowAll }: ReviewChangesProps) {
  // All the groups, not just the two shown, so that either way on settles the whole demand.
  const groupIds = groups.map(({ _id }) => _id);
  const { processing: isVerifying, onVerify } = useVerifyByIDPortenNorway({ groupIds });
  const [isLeaving, run] = useProcessing();
  // Nothing happens until the drawer calls this. It keeps the ids of the render in which the
  // drawer was opened, so the groups left are the ones the drawer names, even if the list changes
  // meanwhile.
  const leaveAll = () => run(() => groupServerActions.leaveAll(groupIds), alreadyTold);

  // While one way is under way its own button shows progress and the other is disabled, so the
  // person cannot verify for groups they are just leaving.
  return (
    <MainViewList contentContainerStyle={styles.content}>
      <TipBubble variant="Warning" icon="Warning" header={__(`${TEXTS}.dialog_title`)}>
        {__(`${TEXTS}.dialog_id_porten_body`)}
      </TipBubble>
      <View style={styles.groups}>
        {groups.slice(0, SHOWN_GROUPS).map((group) => (
          <CardGroup {...group} key={group._id} style={styles.group} />
        ))}
      </View>
      {groups.length > SHOWN_GROUPS && (
        <Button
          size="Small"
          variant="Quaternary"
          rightComponent={<Icons.Arrow direction="Right" />}
          onPress={onShowAll}
        >
          {__('system.show_all_groups', { count: groups.length })}
        </Button>
      )}

      <View style={styles.section}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__(`${TEXTS}.verify_title_id_porten`)}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey">
          {__(`${TEXTS}.verify_description_id_porten`)}
        </Typography>
        <Button
          variant="Primary"
          disabled={isLeaving}
          processing={isVerifying}
          leftComponent={<Icons.IdPorten />}
          onPress={() => void onVerify()}
        >
          {__(`${TEXTS}.verify_action_id_porten`)}
        </Button>
      </View>

      <View style={styles.section}>
        <Typography role="heading" aria-level={2} variant="HeaderS">
          {__(`${TEXTS}.leave_group_title`)}
        </Typography>
        <Typography variant="Description" color="SecondaryGrey">
          {__(`${TEXTS}.leave_group_description`)}
        </Typography>
        <Button
          variant="Secondary"
          disabled={isVerifying}
          processing={isLeaving}
          leftComponent={<Icons.Logout />}
          onPress={() => Drawer.open(<LeaveDrawer groups={groups} onLeave={leaveAll} />)}
        >
          {__(`${TEXTS}.leave_group_action`)}
        </Button>
      </View>
    </MainViewList>
  );
}

/**
 * The groups are for the text and the hints only; onLeave already knows which ones to leave.
 */
interface LeaveDrawerProps {
  groups: CardGroupProps[];
  onLeave: () => unknown;
}

/**
 * Confirming closes the drawer first and then starts leaving, so the progress shows on the page's
 * own button behind it. Dismissing the drawer in another way leaves nothing.
 */
function LeaveDrawer({ groups, onLeave }: LeaveDrawerProps) {
  return (
    <ActionDrawer
      titleVariant="Small"
      title={__(`${TEXTS}.leave_group_title_long`)}
      footerAction={
        <Button
          size="Large"
          variant="Error"
          leftComponent={<Icons.Logout />}
          onPress={() => Drawer.close(() => void onLeave())}
        >
          {__(`${TEXTS}.leave_group_title`)}
        </Button>
      }
    >
      <TypographyMarkup tags={{ main: { variant: 'Description', color: 'SecondaryGrey' } }}>
        {__markup(`${TEXTS}.leave_group_body`, {
          groups: smartJoin(groups, { key: 'title', wrapBold: true }),
        })}
      </TypographyMarkup>
      {groups.map(({ _id }) => (
        <LastLeaderHint key={_id} groupId={_id} />
      ))}
    </ActionDrawer>
  );
}

/** Says so where nobody will lead the group afterwards. */
function LastLeaderHint({ groupId }: { groupId: string }) {
  // A component for each group lets this hook run once per group; called in a loop inside the
  // drawer, the number of hooks would change with the number of groups.
  const [group] = useGroup(groupId);
  // Until the group is there no hint appears, and the drawer can be confirmed without waiting for
  // it.
  if (!group || !isLastLeader(group)) return null;
  return (
    <TypographyMarkup tags={{ main: { variant: 'Description' } }} style={styles.hint}>
      {__markup(`${TEXTS}.leave_group_last_leader`, { group: escapeMarkup(group.title) })}
    </TypographyMarkup>
  );
}

/**
 * A basis of 0 with equal growth splits the row evenly between two cards, whatever their content.
 * The maximum of 50% keeps a single card from stretching over the whole row.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  groups: { flexDirection: 'row', gap: 16 },
  group: { flexGrow: 1, flexBasis: 0, maxWidth: '50%' },
  hint: { marginTop: 16 },
  section: { alignItems: 'flex-start', gap: 8, marginTop: 16 },
});
