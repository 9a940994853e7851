/*
 * Marks a person's name as verified and explains the mark in a drawer. Both the label and the
 * drawer ask the same hook which verifications count, so a feature that is switched off hides its
 * verification in both places. Pressing the label opens the drawer with the same user.
 */
import type { MemberProfileRecord } from '@protocol';
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useFeatures } from '@/core/store';
import { __ } from '@/i18n';
import { RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { displayName } from '@/utils';

type User = Pick<
  MemberProfileRecord,
  'firstname' | 'lastname' | 'verifyByIdPorten' | 'verifyByEntra'
>;

/**
 * Keeps the stored value instead of turning it into a boolean, because the drawer formats idPorten
 * as a date. With ID_PORTEN off and ENTRA_ID on, a person who has both gets a falsy idPorten and a
 * truthy entra, so the mark stays and the drawer shows one row.
 */
function useVerifications(user: User) {
  const { ID_PORTEN, ENTRA_ID } = useFeatures();
  return { idPorten: ID_PORTEN && user.verifyByIdPorten, entra: ENTRA_ID && user.verifyByEntra };
}

/** Puts the mark of a verified person behind their name. A press tells who verified them. */
export function VerifiedLabel({ user, children }: { user: User; children: ReactNode }) {
  const { idPorten, entra } = useVerifications(user);
  // The unverified name keeps the same row style, so its layout matches, but there is nothing to
  // press.
  if (!idPorten && !entra) return <View style={styles.name}>{children}</View>;

  return (
    <TouchablePush
      onPress={() => Drawer.open(<VerifiedLabelDrawer user={user} />)}
      style={styles.name}
    >
      {children}
      <Icons.VerifiedFilled color="Success" aria-label={__('system.verified')} />
    </TouchablePush>
  );
}

function VerifiedLabelDrawer({ user }: { user: User }) {
  const { idPorten, entra } = useVerifications(user);
  return (
    <ActionDrawer title={displayName(user)}>
      <Typography variant="Description" color="SecondaryGrey">
        {__('system.verifications')}
      </Typography>
      {idPorten && (
        <View style={styles.row}>
          <Icons.IdPorten />
          <View style={styles.texts}>
            <Typography>{__('system.id_porten_norway')}</Typography>
            <RowValue>{dayjs(idPorten).format('LLL')}</RowValue>
          </View>
        </View>
      )}
      {entra && (
        <View style={styles.row}>
          <Icons.MSLogo />
          <Typography>Microsoft Account</Typography>
        </View>
      )}
    </ActionDrawer>
  );
}

/**
 * The maxWidth holds a long name and its mark within the parent's width.
 */
const styles = StyleSheet.create({
  name: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  texts: { flex: 1 },
});
