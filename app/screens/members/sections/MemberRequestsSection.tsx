/*
 * Shows the requests that came embedded in the member record as cards, each opening its own
 * request. Nothing is fetched here: the record holds a first portion, and the full list is a
 * separate screen reached from the section's label.
 */
import type { MemberProfileRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { Navigate } from '@/navigation';
import { CardRequest } from '@/screens/requests';

import { MemberSection } from '../MemberSection';

/** What the person has asked for in the group. */
export function MemberRequestsSection({ member }: { member: MemberProfileRecord }) {
  // `groupDetails` supplies the group id for the full list. If it is absent, the link is left out
  // even when `hasMore` is true.
  const { _id: userId, groupUserRequests, groupDetails } = member;
  // Covers a missing request block as well as an empty one; the label disappears along with the
  // cards.
  if (!groupUserRequests?.items.length) return null;
  return (
    <MemberSection
      label={__('member.details.requests.title')}
      onSeeAll={
        groupUserRequests.hasMore && groupDetails
          ? () => Navigate.to('MemberRequests', { userId, groupId: groupDetails._id })
          : undefined
      }
    >
      <View style={styles.requests}>
        {groupUserRequests.items.map((request) => (
          <CardRequest
            key={request._id}
            {...request}
            style={styles.card}
            onPress={() => void Navigate.to('Request', { _id: request._id })}
          />
        ))}
      </View>
    </MemberSection>
  );
}

const styles = StyleSheet.create({ requests: { gap: 12 }, card: { marginHorizontal: 0 } });
