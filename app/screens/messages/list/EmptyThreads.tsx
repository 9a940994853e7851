import { __ } from '@/i18n';
import { Illustration } from '@/Interface/Illustrations';
import { TalkingState } from '@/Interface/States';

const drawings = {
  Threads: Illustration.LetterReader,
  Unread: Illustration.HeldFigure,
  Archive: Illustration.PramWalk,
} as const;

interface EmptyThreadsProps {
  variant: keyof typeof drawings;
  title: string;
  body: string;
}

/** A list without conversations says why. */
export function EmptyThreads({ variant, title, body }: EmptyThreadsProps) {
  const Drawing = drawings[variant];
  return (
    <TalkingState title={title} drawing={<Drawing width={220} height={220} />}>
      {body}
    </TalkingState>
  );
}

/** A search without a match. It says what can be searched for. */
export const NoThreadFound = ({ keyword }: { keyword: string }) => (
  <TalkingState>{__('messages.threads.not_found.body', { value: keyword })}</TalkingState>
);
