/*
 * Lays out the fields of a welcome post: the text, the sender and, for an existing post, a delete
 * button. It keeps no state; text and presses go up to the owner through callbacks. The sender's
 * row depends on the loading of the candidates, while the text can be written meanwhile.
 */
import type { Person } from '@protocol';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { Button } from '@/Interface/Button';
import {
  FormItem,
  FormItemChoice,
  FormItemFailed,
  FormItemLoading,
  FormTextInput,
} from '@/Interface/Form';
import { Tuvo } from '@/Interface/Illustrations';
import { MainView, MainViewScroll } from '@/Interface/MainView';
import { displayName } from '@/utils';

import { KeyboardDone } from './KeyboardDone';
import type { useSenders } from './useSenders';

interface WelcomeFormProps {
  text: string;
  sender?: Person | null;
  /**
   * Carries the request's state along with the people, so that the row can show a failure and try
   * again.
   */
  candidates: ReturnType<typeof useSenders>;
  /**
   * Selects the wording of the note below the sender.
   */
  isOfUnit: boolean;
  onChange: (text: string) => void;
  onChooseSender: () => void;
  /** Only for a post that is there. */
  onDelete?: () => void;
  deleting: boolean;
}

export function WelcomeForm({
  text,
  sender,
  candidates,
  isOfUnit,
  onChange,
  onChooseSender,
  onDelete,
  deleting,
}: WelcomeFormProps) {
  // With "handled", a tap on a button works at once while the keyboard is open, instead of just
  // closing it. `KeyboardDone` stands outside the scrolling part, so it does not move with the
  // text.
  return (
    <MainView>
      <MainViewScroll keyboardShouldPersistTaps="handled">
        <FormTextInput
          required
          label={__('groups.welcome_post.form.text.title')}
          placeholder={__('groups.welcome_post.form.text.placeholder')}
          numberOfLines={8}
          value={text}
          onChangeText={onChange}
        />
        <Sender {...{ sender, candidates, isOfUnit }} onPress={onChooseSender} />
        {onDelete && (
          <FormItem margin="Large">
            <Button variant="Error" processing={deleting} onPress={onDelete}>
              {__('system.delete')}
            </Button>
          </FormItem>
        )}
      </MainViewScroll>
      <KeyboardDone />
    </MainView>
  );
}

interface SenderProps extends Pick<WelcomeFormProps, 'sender' | 'candidates' | 'isOfUnit'> {
  onPress: () => void;
}

/**
 * Failure is tested first, then loading; both replace the whole row, so no sender can be chosen
 * from an incomplete list.
 */
function Sender({ sender, candidates, isOfUnit, onPress }: SenderProps) {
  const { senders, err, loading, retry } = candidates;
  const label = __('groups.welcome_post.form.sender.title');
  if (err) return <FormItemFailed label={label} onRetry={retry} />;
  if (loading) return <FormItemLoading label={label} onRetry={retry} />;

  // Asks whether there is anybody else to pick. If the sender is the sole candidate, the row loses
  // its arrow and its press. With no sender yet, one candidate is enough, and an empty list offers
  // nothing.
  const canChoose = senders.some(({ _id }) => _id !== sender?._id);
  return (
    <FormItemChoice
      label={label}
      description={__(`groups.welcome_post.form.sender.note.${isOfUnit ? 'unit' : 'group'}`)}
      leftComponent={sender ? <Avatar user={sender} size={32} /> : <Tuvo noTypography width={32} />}
      rightComponent={canChoose ? 'Arrow' : null}
      title={sender ? displayName(sender) : __('system.select_user_placeholder')}
      onPress={canChoose ? onPress : undefined}
    />
  );
}
