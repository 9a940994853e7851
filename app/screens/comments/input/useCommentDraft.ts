import type { PayloadAction } from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';
import { shallowEqual } from 'react-redux';

import { type PickedImage, untilSent } from '@/api';
import { id } from '@/core/base/id';
import { newSeed } from '@/core/base/newSeed';
import { appStore, createStateSlice, joinFields, persistor, useUserId } from '@/core/store';
import { useProcessing } from '@/hooks';

export interface Draft {
  /** Drawn anew by each change, so that nothing replaces a comment whose answer was lost. */
  seed: string;
  message: string;
  image?: PickedImage;
  /** The start of the app that is sending it. Any other has it in the field. */
  sender?: string;
}

/** By item. What was sent has a key of its own until it stands, so that more can be written meanwhile. */
type Drafts = Record<string, Draft | undefined>;

interface Sent {
  itemId: string;
  draft: Draft;
}

const thisStart = id();

const keyOf = ({ itemId, draft }: Sent) => `${itemId} ${draft.seed}`;

const keysInField = (all: Drafts, itemId: string) =>
  Object.keys(all).filter((key) => key.split(' ')[0] === itemId && all[key]?.sender !== thisStart);

function inField(all: Drafts, itemId: string): Draft | undefined {
  const drafts = keysInField(all, itemId).flatMap((key) => all[key] ?? []);
  const last = drafts.at(-1);
  return (
    last && {
      // Each may stand already, and together they are another comment.
      seed: last.seed + '-'.repeat(drafts.length - 1),
      message: drafts
        .map(({ message }) => message)
        .filter(Boolean)
        .join('\n'),
      image: drafts.find(({ image }) => image)?.image,
    }
  );
}

/** In characters: a browser keeps five million in all, and a picture takes half a million. */
const ROOM_FOR_PICTURES = 1_000_000;

/** The one written last stands last. Those that have waited longest give up their pictures to newer ones. */
function keep(all: Drafts, itemId: string, draft: Draft, key = itemId) {
  for (const each of keysInField(all, itemId)) delete all[each];
  if (draft.message || draft.image) all[key] = draft;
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

/** Comments that are being written or have not got through. */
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
        const before = inField(all, itemId);
        const draft = { message: '', ...before, ...changes, seed };
        // A phone's field may also report a text that has not changed.
        if (draft.message === before?.message && draft.image === before.image) return;
        keep(all, itemId, draft);
      },
    },
    take(all, { payload: sent }: PayloadAction<Sent>) {
      keep(all, sent.itemId, { ...sent.draft, sender: thisStart }, keyOf(sent));
    },
    putBack(all, { payload: sent }: PayloadAction<Sent>) {
      all[keyOf(sent)] = sent.draft;
    },
    remove(all, { payload: sent }: PayloadAction<Sent>) {
      delete all[keyOf(sent)];
    },
  },
});

/** What is being written. It leaves the field when it is sent, and is back if that fails. */
export function useCommentDraft(itemId: string, onSend: (draft: Draft) => Promise<unknown>) {
  const draft = commentDrafts.useSelector((all) => inField(all, itemId), shallowEqual);
  const { write, take, putBack, remove } = commentDrafts.useActions();
  const [processing, run] = useProcessing();
  const userId = useUserId();
  const canSend = !processing && !!(draft?.message || draft?.image);

  function send() {
    if (!draft || !canSend) return;
    const sent = { itemId, draft };
    take(sent);
    Keyboard.dismiss();
    void run(
      async () => {
        await untilSent(onSend(draft));
        remove(sent);
        // In the background a phone may end the app before the next write.
        persistor.flush();
      },
      // By now somebody else may have logged in.
      () => appStore.getState().user?._id === userId && putBack(sent),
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
