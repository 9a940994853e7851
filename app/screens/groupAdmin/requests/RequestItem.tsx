/*
 * Draws one request in a tab's list: the person with a date, the start of their message and the
 * answer buttons. Pressing the person opens the details screen with the request's _id, while the
 * buttons act on the row itself. The state comes with the row, added by RequestsTab from the list
 * it fetched, and is not worked out from the record here.
 */
import type { JoinRequestRow } from '@protocol';
import dayjs from 'dayjs';
import { View } from 'react-native';

import { __ } from '@/i18n';
import { TalkBubble } from '@/Interface/Bubbles';
import { CloseButton } from '@/Interface/Button';
import { ListUserItem } from '@/Interface/ListItem';
import type { RowProps } from '@/Interface/MainView';
import { ReadMore } from '@/Interface/ReadMore';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Navigate } from '@/navigation';
import { displayName } from '@/utils';

import type { RequestState } from './data';
import { AnswerButtons } from './AnswerButtons';
import { openDecision } from './DecisionDrawer';

/** Who answered and when, or else when the request was made. */
function describeDate({ createdAt, authorizedAt, authorizedBy }: JoinRequestRow) {
  // 'LL' is the long date of dayjs's LocalizedFormat plugin, such as "June 3, 2026" in English.
  if (!authorizedAt) return dayjs(createdAt).format('LL');
  const date = dayjs(authorizedAt).format('LL');
  // A request made June 1 and answered June 3 shows June 3, after the name if authorizedBy is
  // known.
  return authorizedBy ? `${displayName(authorizedBy)}, ${date}` : date;
}

export function RequestItem(request: RowProps<JoinRequestRow & { state: RequestState }>) {
  const styles = useStyles(themed);
  const { talkBubble } = useTheme();
  const { _id, user, tempUser, message, state } = request;
  // Used twice below: as the visible line, and to extend the accessibility label so that screen
  // readers get the date as well.
  const date = describeDate(request);

  // The close button belongs to accepted requests and opens the 'cleanup' decision for this row.
  // The message is cut to two lines here, against six on the details screen.
  return (
    <View style={styles.row}>
      <View style={styles.top}>
        <ListUserItem
          first
          last
          variant="Table"
          user={user ?? tempUser}
          extendAccessibilityLabel={date}
          onPress={() => Navigate.to('GroupMembershipRequestsDetails', { _id })}
          style={styles.person}
        >
          {date}
        </ListUserItem>
        {state === 'ACCEPTED' && (
          <CloseButton
            aria-label={__('system.remove')}
            onPress={() => openDecision('cleanup', request)}
            style={styles.close}
          />
        )}
      </View>
      {!!message && (
        <TalkBubble direction="Up" style={styles.message}>
          <ReadMore
            variant="Description"
            numberOfLines={2}
            backgroundColor={talkBubble.backgroundColor}
          >
            {message}
          </ReadMore>
        </TalkBubble>
      )}
      <AnswerButtons request={request} state={state} />
    </View>
  );
}

/**
 * Built from the theme because the border colour depends on it. The flex on person gives the name
 * the width that the close button leaves over.
 */
const themed = createStyles(({ theme }) => ({
  row: { paddingBottom: 12, borderBottomWidth: 1, borderColor: theme.main.borderColor },
  top: { flexDirection: 'row', alignItems: 'center' },
  person: { flex: 1 },
  close: { marginRight: 16 },
  message: { marginHorizontal: 16, marginBottom: 12 },
}));
