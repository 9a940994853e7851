import { ErrorCode } from '@protocol/constants';
import type { ComponentType, ReactNode } from 'react';

import { errorCode } from '@/api';
import { __ } from '@/i18n';
import { StalledState, useIsStalled } from '@/Interface/MainView';

import { CrossFade } from './CrossFade';
import { ErrorCard, NotFound } from './failures';

export type Live<Document> = readonly [
  document: Document | undefined,
  loading: boolean,
  error: Error | undefined,
  restart: () => unknown,
];

interface LiveRecordProps<Document> {
  /** As `usePub` answers. */
  record: Live<Document>;
  /** Said of a thing that was closed to the person: "This group is not available". */
  refusal: string;
  Placeholder: ComponentType;
  children: (document: Document) => ReactNode;
}

/** Draws a live document, from its skeleton to its end. */
export function LiveRecord<Document>({
  record: [document, loading, error, restart],
  refusal,
  Placeholder,
  children,
}: LiveRecordProps<Document>) {
  // After a lost connection the document is loaded again, and its screen must not go meanwhile.
  const isAwaited = loading && !document;
  const { isStalled, restart: waitAgain } = useIsStalled(isAwaited);
  function retry() {
    waitAgain();
    restart();
  }

  return (
    <CrossFade isLoading={isAwaited && !isStalled} Placeholder={Placeholder}>
      {document && children(document)}
      {isStalled && <StalledState onRetry={retry} />}
      {error &&
        (errorCode(error) === ErrorCode.NOT_FOUND ? (
          <NotFound />
        ) : (
          <ErrorCard title={refusal} body={__('errors.no_access')} />
        ))}
    </CrossFade>
  );
}
