/*
 * Heads the menu with two facts that are also buttons: the server row opens the choice of server,
 * and the user row copies the user's id. Logged out, the second row has no handler and states just
 * that.
 */
import { StyleSheet } from 'react-native';

import { useUser } from '@/core/store';
import { Avatar } from '@/Interface/Avatar';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

import { selectServer } from '../actions';
import { useDebugData } from '../useDebugData';
import { copyUserId } from './errands';
import { Row, Section } from './rows';

/** Which server, and who is logged in. */
export function InfoPanel() {
  // Label and icon come from the same lookup as the window's colours, so they agree.
  const { server } = useDebugData();
  const user = useUser();

  return (
    <Section>
      <Row icon={<server.Icon />} onPress={selectServer}>
        <Fact lead="Connected to " value={server.label} />
      </Row>
      {user ? (
        <Row icon={<Avatar user={user} size={24} />} onPress={() => copyUserId(user._id)}>
          <Fact lead="Logged in as " value={displayName(user)} />
          <Typography variant="MiniSemibold" color="White" style={styles.id}>
            ({user._id})
          </Typography>
        </Row>
      ) : (
        <Row icon={<Avatar size={24} />}>
          <Fact lead="You are logged out" />
        </Row>
      )}
    </Section>
  );
}

/**
 * The value is nested inside the lead's text, so both wrap as one sentence. Without a value the
 * bold part is empty.
 */
function Fact({ lead, value }: { lead: string; value?: string }) {
  return (
    <Typography variant="Description" color="White">
      {lead}
      <Typography variant="DescriptionBold" color="White">
        {value}
      </Typography>
    </Typography>
  );
}

const styles = StyleSheet.create({ id: { opacity: 0.75 } });
