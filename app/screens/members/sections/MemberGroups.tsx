import type { MemberProfileRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { GroupPair, toPairs } from '@/screens/groups';

import { MemberSection } from '../MemberSection';

const FOLDED = 4;

/** The groups in which the person takes part through the unit. */
export function MemberGroups({ member }: { member: MemberProfileRecord }) {
  const [isOpen, setOpen] = useState(false);
  const groups = member.teamUserGroups ?? [];
  if (groups.length === 0) return null;
  const cards = groups.map((group) => ({ ...group, children: <Rights {...group} /> }));
  const isFolded = !isOpen && groups.length > FOLDED;

  return (
    <MemberSection label={__('system.member_of')}>
      <View style={styles.groups}>
        {toPairs(isFolded ? cards.slice(0, FOLDED) : cards).map((pair) => (
          <GroupPair key={pair._id} {...pair} />
        ))}
      </View>
      {isFolded && (
        <Button size="Medium" onPress={() => setOpen(true)} style={styles.more}>
          {__('system.see_all')}
        </Button>
      )}
    </MemberSection>
  );
}

type GroupOfMember = NonNullable<MemberProfileRecord['teamUserGroups']>[number];

/** What the person may do with help requests in the group: write them, and answer those of others. */
function Rights({ canRequest, canContribute }: GroupOfMember) {
  if (!canRequest && !canContribute) return null;
  return (
    <View style={styles.rights}>
      {canRequest && <Icons.Edit size={16} color="SecondaryGrey" />}
      {canContribute && <Icons.Wave size={16} color="SecondaryGrey" />}
    </View>
  );
}

const styles = StyleSheet.create({
  rights: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingBottom: 12 },
  // The pairs bring a margin of their own.
  groups: { marginHorizontal: -16 },
  more: { marginTop: 12 },
});
