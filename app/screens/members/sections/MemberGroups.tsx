import type { MemberProfileRecord } from '@protocol';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { GroupPair, toPairs } from '@/screens/groups';

import { MemberSection } from '../MemberSection';

const FOLDED = 4;

/** The groups in which the person takes part through the unit. */
export function MemberGroups({ member }: { member: MemberProfileRecord }) {
  const [isOpen, setOpen] = useState(false);
  const groups = member.teamUserGroups ?? [];
  if (groups.length === 0) return null;
  const isFolded = !isOpen && groups.length > FOLDED;

  return (
    <MemberSection label={__('system.member_of')}>
      <View style={styles.groups}>
        {toPairs(isFolded ? groups.slice(0, FOLDED) : groups).map((pair) => (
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

const styles = StyleSheet.create({
  // The pairs bring a margin of their own.
  groups: { marginHorizontal: -16 },
  more: { marginTop: 12 },
});
