/*
 * Tells when a wait has gone on too long, and draws the messages for a failed or stalled load. The
 * hook only keeps time; its caller picks the state to show and can pass its restart on as part of
 * a retry.
 */
import { useEffect, useState } from 'react';

import { selectConnection, useSelector } from '@/core/store';
import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';

import { EmptyState, type EmptyStateProps } from './EmptyState';

const PATIENCE = 10_000;

/** Whether a wait has lasted so long that the person is owed a word. `restart` begins it anew. */
export function useIsStalled(isWaiting: boolean) {
  const [isStalled, setIsStalled] = useState(false);
  // Resetting while rendering spares the caller a painted frame with an outdated stall.
  if (isStalled && !isWaiting) setIsStalled(false);

  useEffect(() => {
    if (!isWaiting || isStalled) return;
    const timer = setTimeout(() => setIsStalled(true), PATIENCE);
    // A wait that ends early drops its timer, so two waits of 6 seconds do not add up to a stall.
    return () => clearTimeout(timer);
  }, [isWaiting, isStalled]);

  // After a stall this starts a fresh 10 seconds if the wait continues; before one it changes
  // nothing, and the running timer goes on.
  return { isStalled, restart: () => setIsStalled(false) };
}

interface FailureProps extends Pick<EmptyStateProps, 'style' | 'mode'> {
  onRetry?: () => void;
}

function Failure({ onRetry, ...props }: FailureProps & Pick<EmptyStateProps, 'title' | 'body'>) {
  return (
    <EmptyState
      {...props}
      illustration={<Illustration.Cat />}
      action={onRetry && { children: __('system.try_again'), onPress: () => onRetry() }}
    />
  );
}

export function ErrorState(props: FailureProps) {
  return (
    <Failure
      {...props}
      title={__('errors.default_error_title')}
      body={__('errors.default_error_message')}
    />
  );
}

/** Says why nothing has come: no connection, or a slow server. */
export function StalledState(props: FailureProps) {
  // Any state other than true reads as offline.
  const isConnected = useSelector((state) => selectConnection(state).state === true);
  return (
    <Failure
      {...props}
      title={__('errors.unable_to_load')}
      body={__(isConnected ? 'errors.slow_answer' : 'errors.offline_request_body')}
    />
  );
}
