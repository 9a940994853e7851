import { type ReactNode, useEffect } from 'react';

import { type LatePart, useLatePart } from '@/core/base/latePart';
import { newBuild } from '@/core/base/newBuild';
import { restartSafely } from '@/core/session';
import { selectConnection, useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { Loading } from '@/Interface/Loading';
import { EmptyState, StalledState, useIsStalled } from '@/Interface/MainView';

/** Why a part can't be had, and what can be done about it. */
export function useLateFailure({ fetch }: LatePart<unknown>) {
  const isConnected = useSelector((state) => selectConnection(state).state === true);
  if (isConnected && newBuild.isThere()) {
    return {
      title: __('deprecated.title'),
      body: __('errors.new_build'),
      action: { children: __('system.update'), onPress: () => void restartSafely() },
    };
  }
  return {
    title: __('errors.unable_to_load'),
    body: __(isConnected ? 'errors.server_error' : 'errors.offline_request_body'),
    action: { children: __('system.try_again'), onPress: () => void fetch() },
  };
}

const LateFailure = ({ part }: { part: LatePart<unknown> }) => (
  <EmptyState illustration={<Illustration.Cat />} {...useLateFailure(part)} />
);

interface LateProps<Part> {
  part: LatePart<Part>;
  /** Stands over what is said until the part is there. */
  header?: ReactNode;
  children: (part: Part) => ReactNode;
}

/** Fetches what its content needs, and until that is there says how far it is. */
export function Late<Part>({ part: late, header, children }: LateProps<Part>) {
  const { part, hasFailed } = useLatePart(late);
  // While one works on the app, the bundler may still be building it.
  const { isStalled, restart } = useIsStalled(!__DEV__ && !part && !hasFailed);
  useEffect(() => void late.fetch(), [late]);
  if (part) return children(part);
  return (
    <>
      {header}
      {hasFailed ? (
        <LateFailure part={late} />
      ) : isStalled ? (
        <StalledState onRetry={restart} />
      ) : (
        <Loading />
      )}
    </>
  );
}
