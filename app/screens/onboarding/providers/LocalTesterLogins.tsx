/*
 * Shows a button that fetches the server's testers and opens them in a drawer, where a press on a
 * name logs in as that person. The list is loaded before the drawer opens, so the drawer gets it
 * as a plain prop and has no loading state. Fetching and logging in each run through their own
 * useProcessing. They also report differently: a failed fetch shows its own text or error, a
 * failed login the general login message.
 */
import type { MethodResult } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { promiseOnline, serverClient } from '@/api';
import { accountActions } from '@/core/session';
import { useProcessing } from '@/hooks';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, ActionDrawerOption, Drawer } from '@/Interface/Overlays';
import { Typography } from '@/Interface/Typography';

import { showFailure, showLoginFailure } from '../kit/outcomes';

const TITLE = 'Login as local tester';

/** For developers, so in plain English: one press logs in as a demo person of the local server. */
export function LocalTesterLogins() {
  const [processing, run] = useProcessing();

  // If the call fails, Drawer.open is not reached, and the failure goes to showFailure.
  async function open() {
    const testers = await promiseOnline(() => serverClient.call('v2:users.listTesters'));
    Drawer.open(<Testers testers={testers} />, { tint: 'card', handler: true });
  }

  return (
    <View style={styles.entry}>
      <Button
        leftComponent={<Icons.Group />}
        processing={processing}
        onPress={() => run(open, showFailure)}
      >
        {TITLE}
      </Button>
      <Typography variant="Mini" color="SecondaryGrey" style={styles.note}>
        This feature is only available on test environment
      </Typography>
    </View>
  );
}

function Testers({ testers }: { testers: MethodResult<'v2:users.listTesters'> }) {
  const [, run] = useProcessing();
  return (
    <ActionDrawer
      title={TITLE}
      subtitle="For safety reasons, this function is only available on the local environment."
      titleVariant="Small"
    >
      {testers.map(({ _id, name }) => {
        // Only the first two words reach the avatar: "Nora Vik Berg" gives Nora and Vik, and a
        // single word leaves the last name undefined. The row itself shows the full name.
        const [firstname, lastname] = name.split(' ');
        return (
          <ActionDrawerOption
            key={_id}
            aria-label={name}
            border={{ bottom: true }}
            leftComponent={<Avatar user={{ firstname, lastname }} size={32} />}
            onPress={() => run(() => accountActions.autoLoginTestUser(_id), showLoginFailure)}
          >
            {name}
          </ActionDrawerOption>
        );
      })}
    </ActionDrawer>
  );
}

const styles = StyleSheet.create({ entry: { gap: 8 }, note: { textAlign: 'center' } });
