import type { PayloadAction } from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';

import { type PickedImage, untilSent } from '@/api';
import { newSeed } from '@/core/base/newSeed';
import { appStore, createStateSlice, joinFields, persistor, useUserId } from '@/core/store';
import { useProcessing } from '@/hooks';

export interface Draft {
  /** Drawn anew by each change, so that nothing replaces a comment whose answer was lost. */
  seed: string;
  message: string;
  image?: PickedImage;
}

type Drafts = Record<string, Draft | undefined>;

/** In characters: a browser keeps five million in all, and a picture takes half a million. */
const ROOM_FOR_PICTURES = 1_000_000;

/** The one written last stands last. Those that have waited longest give up their pictures to newer ones. */
function keep(all: Drafts, itemId: string, draft: Draft) {
  delete all[itemId];
  if (draft.message || draft.image) all[itemId] = draft;
  let room = ROOM_FOR_PICTURES;
  for (const each of Object.values(all).reverse()) {
    if (room < 0 && each?.image) {
      delete each.image;
      // Without its picture it is another comment.
      each.seed += '-';
    }
    room -= each?.image?.path.length ?? 0;
  }
}

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join('\n');

/** Comments that are being written or did not get through, by the item that they are for. */
export const commentDrafts = createStateSlice({
  name: 'commentDrafts',
  persisted: true,
  personal: true,
  join: joinFields,
  initialState: {} as Drafts,
  reducers: {
    write: {
      prepare: (itemId: string, changes: Partial<Draft>) => ({
        payload: { itemId, changes, seed: newSeed() },
      }),
      reducer(all, { payload }: PayloadAction<{ itemId: string; changes: object; seed: string }>) {
        const { itemId, changes, seed } = payload;
        const before = all[itemId];
        const draft = { message: '', ...before, ...changes, seed };
        // A phone's field may also report a text that has not changed.
        if (draft.message === before?.message && draft.image === before.image) return;
        keep(all, itemId, draft);
      },
    },
    take(all, { payload: itemId }: PayloadAction<string>) {
      delete all[itemId];
    },
    putBack: {
      prepare: (itemId: string, draft: Draft) => ({ payload: { itemId, draft, seed: newSeed() } }),
      reducer(all, { payload }: PayloadAction<{ itemId: string; draft: Draft; seed: string }>) {
        const { itemId, draft, seed } = payload;
        const since = all[itemId];
        // Another tab has sent the same, and has it back already.
        if (since?.seed === draft.seed) return;
        const message = joined(draft.message, since?.message);
        keep(all, itemId, since ? { seed, message, image: draft.image ?? since.image } : draft);
      },
    },
  },
});

/** What is being written. It leaves the field when it is sent, and is back if that fails. */
export function useCommentDraft(itemId: string, onSend: (draft: Draft) => Promise<unknown>) {
  const draft = commentDrafts.useSelector((all) => all[itemId]);
  const { write, take, putBack } = commentDrafts.useActions();
  const [processing, run] = useProcessing();
  const userId = useUserId();
  const canSend = !processing && !!(draft?.message || draft?.image);

  function send() {
    if (!draft || !canSend) return;
    take(itemId);
    Keyboard.dismiss();
    void run(
      () => untilSent(onSend(draft)),
      // By now somebody else may have logged in.
      () => appStore.getState().user?._id === userId && putBack(itemId, draft),
    );
  }

  return {
    message: draft?.message ?? '',
    write(message: string) {
      write(itemId, { message });
      // A write of pictures takes frames, and whoever types needs them.
      persistor.postpone();
    },
    image: draft?.image,
    setImage: (image?: PickedImage) => write(itemId, { image }),
    processing,
    canSend,
    send,
  };
}
