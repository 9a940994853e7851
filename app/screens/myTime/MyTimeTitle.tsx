import { StyleSheet, View } from 'react-native';

import { setTransitionsEnabled } from '@/core/store';
import { __ } from '@/i18n';
import { Badge } from '@/Interface/Badge';
import { ContextMenu, ContextMenuItem } from '@/Interface/ContextMenu';
import { Icons } from '@/Interface/Icons';
import { Typography } from '@/Interface/Typography';

import { totalPendingDuration } from './slices';

type MyTimeRoute = 'MyTime' | 'MyTimeAwaiting';

interface MyTimeTitleProps {
  route: MyTimeRoute;
  /** Puts the other list in the place of this one. */
  onReplace: (route: MyTimeRoute) => void;
}

/** The title of both lists, with the way from one to the other. */
export function MyTimeTitle({ route, onReplace }: MyTimeTitleProps) {
  const awaited = totalPendingDuration.useSelector();
  const names = {
    MyTime: __('profile.my_time.all_entries'),
    MyTimeAwaiting: __('profile.my_time.awaiting_submission'),
  };

  function choose(chosen: MyTimeRoute) {
    if (chosen === route) return;
    setTransitionsEnabled(false);
    setTimeout(() => {
      onReplace(chosen);
      setTimeout(() => setTransitionsEnabled(true), 200);
    });
  }
  const current = (name: MyTimeRoute) => ({
    'aria-current': name === route,
    variant: name === route ? ('Action' as const) : ('Default' as const),
    onPress: () => choose(name),
  });

  return (
    <View style={styles.title}>
      <Typography role="heading" variant="HeaderM" allowFontScaling={false}>
        {__('profile.my_time.title')}
      </Typography>
      <ContextMenu
        trigger={
          <View style={styles.trigger}>
            <Typography
              variant="DescriptionSemibold"
              color="SecondaryGrey"
              allowFontScaling={false}
            >
              {names[route]}
            </Typography>
            <Icons.Chevron direction="Down" size={18} color="SecondaryGrey" />
          </View>
        }
      >
        <ContextMenuItem {...current('MyTime')} leftComponent={<Icons.Timer />}>
          {names.MyTime}
        </ContextMenuItem>
        <ContextMenuItem
          {...current('MyTimeAwaiting')}
          leftComponent={<Icons.Hourglass />}
          rightComponent={
            awaited > 0 && <Badge value={awaited} maxValue={100} borderColor="transparent" />
          }
        >
          {names.MyTimeAwaiting}
        </ContextMenuItem>
      </ContextMenu>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  trigger: { flexDirection: 'row', alignItems: 'center' },
});
