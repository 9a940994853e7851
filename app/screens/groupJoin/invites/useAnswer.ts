import { ErrorCode } from '@protocol/constants';

import { errorCode } from '@/api';
import { useProcessing } from '@/hooks';
import { Drawer } from '@/Interface/Overlays';

/** Sends one answer at a time. An invitation that was withdrawn meanwhile is read again, and so ends. */
export function useAnswer(reread: () => void) {
  const [isSending, run] = useProcessing();

  const answer = (send: () => Promise<unknown>) =>
    run(send, (failure) => {
      if (errorCode(failure) !== ErrorCode.NOT_FOUND) return;
      Drawer.close();
      reread();
    });
  return [isSending, answer] as const;
}
