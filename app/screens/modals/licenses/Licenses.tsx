import { latePart } from '@/core/base/latePart';
import { __ } from '@/i18n';
import { MainViewFlatList } from '@/Interface/MainView';
import { Late } from '@/Interface/States';

import { LicenseRow } from './LicenseRow';

/** Written by `npm run licenses`. They are large, so a browser fetches them only for this screen. */
const notices = latePart('the licences', () => import('./attributionNotices.json'));

export const Licenses = () => (
  <Late part={notices}>
    {({ rows }) => (
      <MainViewFlatList
        data={rows}
        initialNumToRender={3}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => <LicenseRow {...item} />}
      />
    )}
  </Late>
);

Licenses.navigationOptions = () => ({ title: __('system.licenses'), alwaysShowTitle: true });
