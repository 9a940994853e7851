/*
 * Offers a page where one press logs in as a demo person, below the facts about the session. The
 * people come over the server connection and are asked for again at its status events. The list
 * has three states: undefined shows no heading, an empty one shows the text for none, and a filled
 * one gives a button for each person.
 */
import type { MethodResult } from '@protocol';
import { ErrorCode } from '@protocol/constants';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';

import { ErrorAlert, errorCode, isConnectionError, serverClient } from '@/api';
import { accountActions } from '@/core/session';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { SessionFacts } from './SessionFacts';

type Testers = MethodResult<'v2:users.listTesters'>;

/** The server's demo people, asked for at every connect. */
function useTesters() {
  const [testers, setTesters] = useState<Testers>();

  useEffect(() => {
    function load() {
      // `load` runs on mount and at each status event, whatever the status is, so the connection
      // is checked first.
      if (!serverClient.isConnected()) return;
      serverClient.call('v2:users.listTesters').then(setTesters, (error) => {
        // `NOT_FOUND` is taken as a server without demo people. Other errors leave the former list
        // as it was, so a failed call does not take the buttons away.
        if (errorCode(error) === ErrorCode.NOT_FOUND) setTesters([]);
      });
    }
    load();
    // What `on` returns serves as the cleanup of the effect.
    return serverClient.on('status', load);
  }, []);

  return testers;
}

/** What a visitor sees: one press logs in as one of the demo people. */
export function DemoLogin() {
  const styles = useStyles(themed);
  const testers = useTesters();
  // Holds the id of the person being logged in, so just that button shows the progress.
  const [chosen, setChosen] = useState<string>();

  async function logIn(userId: string) {
    setChosen(userId);
    await accountActions.autoLoginTestUser(userId).catch((error) => {
      // A lost connection gets no alert, as its state can be read in the facts above the buttons.
      if (!isConnectionError(error)) ErrorAlert(error);
    });
    // Reached after a failure too, because the catch has taken the error. The button is then free
    // for another try.
    setChosen(undefined);
  }

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Typography variant="HeaderXL" role="heading" style={styles.title}>
        {__('onboarding.demo.title')}
      </Typography>
      <SessionFacts />
      {testers && (
        <Typography variant="HeaderS" role="heading" style={styles.section}>
          {__(testers.length ? 'onboarding.demo.choose' : 'onboarding.demo.none')}
        </Typography>
      )}
      {testers?.map(({ _id, name }) => (
        <Button key={_id} processing={chosen === _id} onPress={() => logIn(_id)}>
          {name}
        </Button>
      ))}
    </ScrollView>
  );
}

const themed = createStyles(({ theme, insets }) => ({
  page: { backgroundColor: theme.main.backgroundColor },
  content: { padding: 16, paddingTop: insets.top + 32, paddingBottom: insets.bottom + 32, gap: 8 },
  title: { marginBottom: 8 },
  section: { marginTop: 16 },
}));
