/*
 * Loads the person's profile counts and shows them as links to their requests and agreements, with
 * a row for hours where that feature is on. The counts are fetched again when the person returns
 * to the screen, and after a reconnection if the last attempt failed. The hours row loads through
 * its own hook and has its own spinner.
 */
import { useConnectedEffect, useMethod } from '@/api';
import { useFeatures } from '@/core/store';
import { useBackToFocusEffect } from '@/hooks';
import { __ } from '@/i18n';
import { Badge, type BadgeVariant } from '@/Interface/Badge';
import { CollapsibleSection } from '@/Interface/Collapsible';
import { FormItemLink } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ActivitySpinner } from '@/Interface/Loading';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { useAwaitedHours } from '@/screens/myTime';

import { LinkRows } from './LinkRows';

/** The person's own help requests, agreements and hours. */
export function FeedStatistics() {
  const { MY_TIME } = useFeatures();
  const { result, loading, err, fetch } = useMethod(
    'v2:users.profileStats',
    {},
    { throttle: 3000 },
  );
  useBackToFocusEffect(() => void fetch());
  // Without an error nothing is fetched, so a mere drop in the connection does not cause a
  // needless reload.
  useConnectedEffect(() => err && fetch());

  // Until a result arrives both numbers are 0, and so is the sum on the section's badge. Awaited
  // hours are not part of that sum.
  const { requests = 0, agreements = 0 } = result ?? {};
  // The spinner stands only for a first load. Once a result is there, a later fetch leaves the old
  // number in sight.
  const count = (value: number, variant: BadgeVariant) =>
    loading && !result ? (
      <ActivitySpinner />
    ) : (
      <Badge {...{ value, variant }} maxValue={20000} borderColor={palette.transparent} />
    );

  return (
    <CollapsibleSection title={__('profile.your_tuvo_activity')} badge={requests + agreements}>
      <LinkRows>
        <FormItemLink
          {...flat}
          leftComponent={<Icons.Heart color="Error" />}
          rightComponent={count(requests, 'Error')}
          onPress={() => Navigate.to('RequestsYour')}
        >
          <Typography>{__('system.your_requests')}</Typography>
        </FormItemLink>
        <FormItemLink
          {...flat}
          leftComponent={<Icons.Agreement color="Success" />}
          rightComponent={count(agreements, 'Success')}
          onPress={() => Navigate.to('RequestsAgreements')}
        >
          <Typography>{__('system.your_agreements')}</Typography>
        </FormItemLink>
        {MY_TIME && <MyTimeRow />}
      </LinkRows>
    </CollapsibleSection>
  );
}

/**
 * A component of its own, so that the hook for the hours runs only where MY_TIME is on; a hook
 * cannot be called conditionally inside FeedStatistics.
 */
function MyTimeRow() {
  const { count, isLoading } = useAwaitedHours();
  return (
    <FormItemLink
      {...flat}
      leftComponent={<Icons.Timer />}
      rightComponent={
        isLoading ? (
          <ActivitySpinner />
        ) : (
          count > 0 && <Badge value={count} variant="Warning" borderColor={palette.transparent} />
        )
      }
      onPress={() => Navigate.to('MyTime')}
    >
      <Typography>{__('profile.my_time.title')}</Typography>
    </FormItemLink>
  );
}

const flat = { simplified: true, margin: 'Tiny' } as const;
