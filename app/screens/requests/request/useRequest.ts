import { Requests, usePub } from '@/api';

/** A live help request: `[request, loading, error, restart]`. */
export const useRequest = (requestId?: string) =>
  usePub({
    name: 'v2:requests.single',
    params: { requestId },
    collection: Requests,
    id: requestId,
  });
