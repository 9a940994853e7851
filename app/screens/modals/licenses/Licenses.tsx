import { useEffect, useState } from 'react';

import { VerboseLog } from '@/core/base/VerboseLog';
import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';
import { ErrorState, MainViewFlatList } from '@/Interface/MainView';

import { LicenseRow, type LicenseRowProps } from './LicenseRow';

/** Written by `npm run licenses`. They are large, so a browser fetches them only for this screen. */
const loadNotices = () => import('./attributionNotices.json');

export function Licenses() {
  const [rows, setRows] = useState<LicenseRowProps[]>();
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (hasFailed) return;
    loadNotices().then(
      (notices) => setRows(notices.rows),
      (error) => {
        VerboseLog.warn('Licenses', 'Unable to load the notices', error);
        setFailed(true);
      },
    );
  }, [hasFailed]);

  if (hasFailed) return <ErrorState onRetry={() => setFailed(false)} />;
  if (!rows) return <Loading />;
  return (
    <MainViewFlatList
      data={rows}
      initialNumToRender={3}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <LicenseRow {...item} />}
    />
  );
}

Licenses.navigationOptions = () => ({ title: __('system.licenses'), alwaysShowTitle: true });
