/*
 * Holds the text being written, hands it to onSend and opens a preview for a picked picture. What
 * onSend returns decides when the field empties: with nothing returned it is cleared at once, with
 * a promise only after that has resolved. Pictures do not touch the draft; they go into an overlay
 * of their own, for which a threadId must be there.
 */
import { useRef } from 'react';
import { Keyboard, Platform, StyleSheet, type TextInput, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { GrowingTextInput } from '@/Interface/Controls';
import { SplashScreen } from '@/Interface/Overlays';
import { useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import { AddImage, SendButton } from '@/screens/comments';

import { newPicture } from '../sending';
import { PicturePreview } from './PicturePreview';
import { useDraft } from './useDraft';

interface ChatInputProps {
  draftKey?: string;
  /** Pictures can only go where a conversation exists. */
  threadId?: string;
  /** A text that has to be awaited stays in the field. The answer runs once it is gone from there. */
  onSend: (text: string) => Promise<() => void> | void;
}

/** The bar in which a message is written. */
export function ChatInput({ draftKey, threadId, onSend }: ChatInputProps) {
  const { text, setText, clear } = useDraft(draftKey);
  const [processing, run] = useProcessing();
  const field = useRef<TextInput>(null);
  const { chatBubble, inputSearch, name } = useTheme();
  const { lineHeight: _, ...font } = useTypography({ variant: 'Input' });

  function send() {
    // Pressing again while a text is still being awaited stops here, so the same text does not go
    // out twice.
    if (!text || processing) return;
    if (Platform.OS === 'ios') Keyboard.dismiss();
    // In a browser the button has taken the focus, and with it a phone's keyboard.
    else field.current?.focus();
    // Called once per press, before anything is cleared, so the text is still in the field while
    // it runs.
    const sending = onSend(text);
    if (!sending) return clear(text);
    void run(async () => {
      // If the promise rejects, neither of the next two lines runs and the text stays to be sent
      // again. The order matters: the answer may lead to another screen, and by then the draft has
      // to be cleared.
      const follow = await sending;
      clear(text);
      follow();
    }, alreadyTold);
  }

  return (
    <View style={styles.bar}>
      <AddImage
        variant="Default"
        disabled={!threadId}
        onChange={(picked) =>
          threadId &&
          SplashScreen.open(<PicturePreview threadId={threadId} picture={newPicture(picked)} />, {
            closeButton: false,
          })
        }
      />
      <GrowingTextInput
        ref={field}
        value={text}
        onChangeText={setText}
        aria-label={__('form.placeholder.write_here')}
        placeholder={__('form.placeholder.write_here')}
        placeholderTextColor={inputSearch.placeholderColor}
        keyboardAppearance={name === 'dark' ? 'dark' : 'light'}
        enablesReturnKeyAutomatically
        style={[
          font,
          styles.input,
          { color: inputSearch.textColor, backgroundColor: chatBubble.left.backgroundColor },
        ]}
      />
      <SendButton variant="Default" disabled={!text} processing={processing} onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 8,
    paddingTop: 8,
    paddingBottom: 12,
    paddingLeft: 18,
    paddingRight: 16,
  },
  input: {
    flex: 1,
    minHeight: 40,
    maxHeight: 110,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 20,
  },
});
