import type { MemberProfileRecord, UnitGroupRow } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold, useMethod } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Checkbox } from '@/Interface/Controls';
import { StackHeader, StackHeaderAction } from '@/Interface/Header';
import { Illustration } from '@/Interface/Illustrations';
import { Label } from '@/Interface/Label';
import { ListItem } from '@/Interface/ListItem';
import { Loading } from '@/Interface/Loading';
import { EmptyState, MainView, MainViewScroll } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { LiveRecord } from '@/Interface/States';
import { Typography } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { useMember } from '@/screens/members';
import { unitServerActions } from '@/screens/units';
import { displayName } from '@/utils';

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    UnitAddToGroups: { _id: string; unitId: string };
  }
}

/** Puts a member of a unit into more of the unit's groups. */
export function UnitAddToGroups({ route }: ScreenProps<'UnitAddToGroups'>) {
  const { _id, unitId } = route.params;
  const [member, , memberError, restart] = useMember(_id, unitId);
  const answer = useMethod('v2:teams.listGroups', { teamId: unitId, canInviteMembers: true });
  const groups = answer.result?.items;
  const error = memberError ?? answer.err;
  const leave = useLeave();

  function retry() {
    restart();
    void answer.fetch().catch(alreadyTold);
  }

  return (
    <MainView>
      {!(member && groups) && (
        <StackHeader
          isModal
          alwaysShowTitle
          title={__('units.invite_member.groups.title')}
          leftComponent={
            <StackHeaderAction onPress={leave}>{__('system.cancel')}</StackHeaderAction>
          }
        />
      )}
      <LiveRecord
        record={[member && groups && { member, groups }, !error, error, retry]}
        refusal={__('units.details.error.general.title')}
        Placeholder={Loading}
      >
        {(loaded) => <GroupChoice {...loaded} unitId={unitId} />}
      </LiveRecord>
    </MainView>
  );
}

UnitAddToGroups.navigationOptions = { headerShown: false };

interface GroupChoiceProps {
  member: MemberProfileRecord;
  groups: UnitGroupRow[];
  unitId: string;
}

function GroupChoice({ member, groups, unitId }: GroupChoiceProps) {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const [isSending, run] = useProcessing();
  const leave = useLeave();
  const cancelling = useCancel({ isSending, onCancel: leave });

  const joined = new Set(member.teamUserGroups?.map(({ _id }) => _id));
  const available = groups.flatMap(({ _id }) => (joined.has(_id) ? [] : [_id]));
  const hasAll = chosen.length === available.length;
  const toggle = (_id: string) =>
    setChosen(chosen.includes(_id) ? chosen.filter((id) => id !== _id) : [...chosen, _id]);

  const add = () =>
    void run(async () => {
      await unitServerActions.addToGroups({ user: member, unitId, groupIds: [...chosen] });
      leave();
    }, alreadyTold);

  return (
    <>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('units.invite_member.groups.title')}
        subtitle={displayName(member)}
        leftComponent={<StackHeaderAction {...cancelling}>{__('system.cancel')}</StackHeaderAction>}
        rightComponent={
          <StackHeaderAction
            bold
            disabled={chosen.length === 0}
            processing={isSending}
            onPress={add}
          >
            {__('system.add')}
          </StackHeaderAction>
        }
      />
      {groups.length === 0 ? (
        <EmptyState
          illustration={<Illustration.Cat width={180} height={133} />}
          title={__('system.no_groups_available')}
          body={__('events.create_wizard.group.drawer.no_groups')}
        />
      ) : (
        <MainViewScroll>
          <View style={styles.heading}>
            <Typography role="heading" aria-level={2} variant="Labels">
              {__('units.add_to_groups.select_groups')}
            </Typography>
            {available.length > 0 && (
              <TouchablePush hitSlop={8} onPress={() => setChosen(hasAll ? [] : available)}>
                <Typography color="ActionBlue">
                  {__(hasAll ? 'system.deselect_all' : 'system.select_all')}
                </Typography>
              </TouchablePush>
            )}
          </View>
          {groups.map((group) => {
            const { _id, title } = group;
            const isMember = joined.has(_id);
            const isChosen = chosen.includes(_id);
            return (
              <ListItem
                key={_id}
                variant="Table"
                border={{ bottom: true }}
                role={isMember ? undefined : 'checkbox'}
                aria-checked={isMember ? undefined : isChosen}
                leftComponent={<Avatar source={group} size={40} />}
                rightComponent={
                  isMember ? (
                    <Label size="Small" variant="SuccessTint">
                      {__('system.member')}
                    </Label>
                  ) : (
                    <Checkbox aria-hidden value={isChosen} />
                  )
                }
                onPress={isMember ? undefined : () => toggle(_id)}
              >
                <Typography variant="Labels">{title}</Typography>
              </ListItem>
            );
          })}
        </MainViewScroll>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
});
