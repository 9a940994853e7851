import type { PayloadAction } from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';

import { type PickedImage, untilSent } from '@/api';
import { newSeed } from '@/core/base/newSeed';
import { appStore, createStateSlice, joinFields } from '@/core/store';
import { useProcessing } from '@/hooks';

export interface Draft {
  /** Stays with the words until the comment is there, so that it never stands twice. */
  seed: string;
  message: string;
  image?: PickedImage;
}

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join('\n');

/** Comments that are being written or did not get through, by the item that they are for. */
export const commentDrafts = createStateSlice({
  name: 'commentDrafts',
  persisted: true,
  personal: true,
  join: joinFields,
  initialState: {} as Record<string, Draft | undefined>,
  reducers: {
    forgetAll: () => ({}),
    write: {
      prepare: (itemId: string, changes: Partial<Draft>) => ({
        payload: { itemId, changes, seed: newSeed() },
      }),
      reducer(all, { payload }: PayloadAction<{ itemId: string; changes: object; seed: string }>) {
        const { itemId, changes, seed } = payload;
        const draft: Draft = { seed, message: '', ...all[itemId], ...changes };
        // Whoever empties the field goes on to another comment.
        if (!draft.message) draft.seed = seed;
        if (draft.message || draft.image) all[itemId] = draft;
        else delete all[itemId];
      },
    },
    take(all, { payload: itemId }: PayloadAction<string>) {
      delete all[itemId];
    },
    putBack(all, { payload }: PayloadAction<{ itemId: string; draft: Draft }>) {
      const { itemId, draft } = payload;
      const message = joined(draft.message, all[itemId]?.message);
      all[itemId] = { ...all[itemId], ...draft, message };
    },
  },
});

/** What is being written. It leaves the field when it is sent, and is back if that fails. */
export function useCommentDraft(itemId: string, onSend: (draft: Draft) => Promise<unknown>) {
  const draft = commentDrafts.useSelector((all) => all[itemId]);
  const { write, take, putBack } = commentDrafts.useActions();
  const [processing, run] = useProcessing();

  function send() {
    if (!draft || processing) return;
    take(itemId);
    Keyboard.dismiss();
    void run(
      () => untilSent(onSend(draft)),
      // A logout takes all drafts away.
      () => appStore.getState().user && putBack({ itemId, draft }),
    );
  }

  return {
    message: draft?.message ?? '',
    write: (message: string) => write(itemId, { message }),
    image: draft?.image,
    setImage: (image?: PickedImage) => write(itemId, { image }),
    processing,
    canSend: !!draft && !processing,
    send,
  };
}
