import { useState } from 'react';
import { Keyboard } from 'react-native';

import type { PickedImage } from '@/api';

export interface Draft {
  message: string;
  image?: PickedImage;
}

/** What is being written. It leaves the field when it is sent, and is back if that fails. */
export function useCommentDraft(onSend: (draft: Draft) => Promise<unknown>) {
  const [message, setMessage] = useState('');
  const [image, setImage] = useState<PickedImage>();
  const [processing, setProcessing] = useState(false);
  const canSend = !processing && (!!message || !!image);

  function putBack() {
    setMessage((typedSince) => [message, typedSince].filter(Boolean).join('\n'));
    setImage(image);
  }

  async function send() {
    if (!canSend) return;
    setProcessing(true);
    setMessage('');
    setImage(undefined);
    Keyboard.dismiss();
    await onSend({ message, image }).catch(putBack);
    setProcessing(false);
  }

  return { message, setMessage, image, setImage, processing, canSend, send };
}
