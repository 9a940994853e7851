import { __ } from '@/i18n';
import { TouchablePush } from '@/Interface/Pressable';
import { Typography } from '@/Interface/Typography';
import { Navigate, type RouteParams } from '@/navigation';

/** "Seen by 4". With `item` it opens the list of those people. */
export function SeenByLink({ count, item }: { count: number; item?: RouteParams<'SeenBy'> }) {
  return (
    <TouchablePush onPress={item && (() => Navigate.to('SeenBy', item))}>
      <Typography variant="SmallDescription" color="SecondaryGrey">
        {__('system.seen_by', { count })}
      </Typography>
    </TouchablePush>
  );
}
