import type { ReactNode } from 'react';

import { __ } from '@/i18n';
import { Loading } from '@/Interface/Loading';

import { CrossFade } from './CrossFade';
import { Unavailable } from './Unavailable';
import { useLoadedRecord } from './useLoadedRecord';

interface LoadedRecordProps<Loaded> {
  /** As `useMethod` answers. */
  answer: Parameters<typeof useLoadedRecord<Loaded>>[0];
  /** Said of a thing that is closed to the person. */
  refusal?: string;
  children: (record: Loaded) => ReactNode;
}

/** Draws what a method answers about one thing, as `LiveRecord` draws a live document. */
export function LoadedRecord<Loaded>({
  answer,
  refusal = __('errors.not_found.title'),
  children,
}: LoadedRecordProps<Loaded>) {
  const { record, error, isLoading, reload } = useLoadedRecord(answer);
  return (
    <CrossFade isLoading={isLoading} Placeholder={Loading}>
      {record ? (
        children(record)
      ) : (
        <Unavailable {...{ error, refusal }} onRetry={() => void reload()} />
      )}
    </CrossFade>
  );
}
