import type { PayloadAction } from '@reduxjs/toolkit';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import type { PickedImage } from '@/api';
import { newSeed } from '@/core/base/newSeed';
import { createStateSlice } from '@/core/store';

export interface Draft {
  /** Stays with the words until the comment is there, so that it never stands twice. */
  seed: string;
  message: string;
  image?: PickedImage;
}

type Returned = Record<string, Draft>;

const joined = (...texts: (string | undefined)[]) => texts.filter(Boolean).join('\n');

/** Comments that did not get through, by the item that they are for. They wait for its field. */
export const returnedComments = createStateSlice({
  name: 'returnedComments',
  personal: true,
  initialState: {} as Returned,
  reducers: {
    putBack(all, { payload }: PayloadAction<{ itemId: string; draft: Draft }>) {
      const { itemId, draft } = payload;
      const message = joined(all[itemId]?.message, draft.message);
      all[itemId] = { ...all[itemId], ...draft, message };
    },
    take(all, { payload: itemId }: PayloadAction<string>) {
      delete all[itemId];
    },
  },
});

/** What is being written. It leaves the field when it is sent, and is back if that fails. */
export function useCommentDraft(itemId: string, onSend: (draft: Draft) => Promise<unknown>) {
  const [seed, setSeed] = useState(newSeed);
  const [message, setMessage] = useState('');
  const [image, setImage] = useState<PickedImage>();
  const [processing, setProcessing] = useState(false);
  const canSend = !processing && (!!message || !!image);

  const returned = returnedComments.useSelector((all) => all[itemId]);
  const { putBack, take } = returnedComments.useActions();
  const [taken, setTaken] = useState<Draft>();
  if (returned && returned !== taken) {
    setTaken(returned);
    setSeed(returned.seed);
    setMessage(joined(returned.message, message));
    setImage(returned.image ?? image);
  }
  useEffect(() => {
    if (returned) take(itemId);
  }, [returned, take, itemId]);

  function write(text: string) {
    setMessage(text);
    // Whoever empties the field goes on to another comment.
    if (!text) setSeed(newSeed);
  }

  async function send() {
    if (!canSend) return;
    setProcessing(true);
    setSeed(newSeed);
    setMessage('');
    setImage(undefined);
    Keyboard.dismiss();
    const draft = { seed, message, image };
    // The person may have left the item meanwhile.
    await onSend(draft).catch(() => putBack({ itemId, draft }));
    setProcessing(false);
  }

  return { message, write, image, setImage, processing, canSend, send };
}
