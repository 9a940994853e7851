/*
 * Shows the signed-in user's hub: a link to their own member page, a link to the settings, two
 * tiles with activity counts, and the time widget. The user comes from the store, while the counts
 * are fetched separately and handed to the tiles along with the loading flag. The page therefore
 * stands before the counts arrive, and stays usable if they never do.
 */
import { StyleSheet, View } from 'react-native';

import { useConnectedEffect, useMethod } from '@/api';
import { useUser } from '@/core/store';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { FormItem, FormItemLink, RowValue } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { MainViewList } from '@/Interface/MainView';
import { Typography } from '@/Interface/Typography';
import { Navigate } from '@/navigation';
import { MyTimeWidget } from '@/screens/myTime';
import { displayName } from '@/utils';

import { VersionLabel } from '../VersionLabel';
import { ProfileItem } from './ProfileItem';

/** The person's own hub, behind their picture in the tabs' headers. */
export function Profile() {
  const user = useUser();
  // With no stats yet, or after a failure, both counts are undefined, and the tiles then show a
  // spinner or a dash instead of a number.
  const { result: stats, loading, err, fetch } = useMethod('v2:users.profileStats', {});
  // Fetches again only if the last attempt ended in an error, so counts that did load are not
  // asked for twice here. This and the hooks above must stay ahead of the null return, as React
  // needs the same hooks on each render.
  useConnectedEffect(() => err && fetch());
  if (!user) return null;

  return (
    <MainViewList>
      <FormItemLink
        margin="Small"
        leftComponent={<Avatar user={user} size={48} />}
        onPress={() => Navigate.to('Member', { _id: user._id })}
      >
        <Typography variant="Labels">{displayName(user)}</Typography>
        <RowValue>{__('profile.see_and_edit_profile')}</RowValue>
      </FormItemLink>
      <FormItemLink
        margin="Small"
        leftComponent={<Icons.Settings />}
        onPress={() => Navigate.to('Settings')}
      >
        <Typography>{__('system.settings_and_privacy')}</Typography>
      </FormItemLink>

      <FormItem label={__('profile.your_tuvo_activity')}>
        <View style={styles.tiles}>
          <ProfileItem
            label={__('system.requests')}
            count={stats?.requests}
            loading={loading}
            onPress={() => Navigate.to('RequestsYour')}
          />
          <ProfileItem
            label={__('system.agreements')}
            count={stats?.agreements}
            loading={loading}
            onPress={() => Navigate.to('RequestsAgreements')}
          />
        </View>
      </FormItem>
      <MyTimeWidget />
      <VersionLabel />
    </MainViewList>
  );
}

Profile.navigationOptions = () => ({
  title: __('system.your_profile'),
  alwaysShowTitle: true,
  variant: 'LargeTall',
  leftComponent: 'Close',
  animation: 'fade',
  gestureEnabled: false,
});

const styles = StyleSheet.create({ tiles: { flexDirection: 'row', gap: 12 } });
