/*
 * Offers the ways to log in besides the phone number, in two stages. `LoginOptions` shows the
 * provider used last and a button to the rest, and `AlternativeLogin` is the list behind that
 * button. The move between them belongs to the parent, which passes `onMore`.
 */
import { View } from 'react-native';

import { useIsTester, useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { createStyles, useStyles } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { LocalTesterLogins } from '../providers/LocalTesterLogins';
import { ProviderButton } from '../providers/ProviderButton';
import { useAvailableLoginOptions } from '../providers/providers';

/** Under the phone number: the provider that was used last, and the way to all of them. */
export function LoginOptions({ onMore }: { onMore: () => void }) {
  const styles = useStyles(themed);
  // Someone who last came in by phone gets no provider button here, nor the divider above it,
  // since the phone field is already on the sheet.
  const lastUsed = useSelector((state) => state.lastUsedLoginOption);
  const { entraId, idPorten, isLocal } = useAvailableLoginOptions();
  // `useIsTester` has to stay first. It is a hook, and behind `isLocal` the `||` would skip it in
  // some renders, which React does not allow.
  const hasMore = useIsTester() || isLocal || Boolean(entraId ?? idPorten);

  return (
    <View style={styles.column}>
      {lastUsed !== 'Phone' && (
        <>
          <Divider text={__('system.or')} />
          <ProviderButton provider={lastUsed} />
        </>
      )}
      {hasMore && (
        <Button
          variant="Transparent"
          rightComponent={<Icons.Arrow direction="Right" />}
          onPress={onMore}
        >
          {__('system.more_login_options')}
        </Button>
      )}
    </View>
  );
}

/** Every way in besides the phone number. */
export function AlternativeLogin() {
  const styles = useStyles(themed);
  // The tester logins are shown for `isLocal` alone. Being a tester opens the way to this list but
  // does not add them to it.
  const { isLocal } = useAvailableLoginOptions();
  return (
    <View style={styles.column}>
      <Divider text={__('system.more_login_options')} />
      <ProviderButton provider="EntraId" />
      <ProviderButton provider="IDporten" />
      {isLocal && <LocalTesterLogins />}
    </View>
  );
}

/**
 * The two lines share equally what the text leaves free. A long text shrinks and wraps instead of
 * pushing them out.
 */
function Divider({ text }: { text: string }) {
  const styles = useStyles(themed);
  return (
    <View style={styles.divider}>
      <View style={styles.rule} />
      <Typography variant="Labels" style={styles.word}>
        {text}
      </Typography>
      <View style={styles.rule} />
    </View>
  );
}

const themed = createStyles(({ theme }) => ({
  column: { gap: 16, paddingHorizontal: 16 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  word: { flexShrink: 1, textAlign: 'center' },
  rule: { flex: 1, height: 1, backgroundColor: theme.main.darkBorderColor },
}));
