/*
 * Edits the words and picture of one comment that arrives in the route's parameters. The screen
 * works on copies in its own state and compares them with the given values to decide whether
 * saving is possible and whether leaving needs a question. Saving goes through updateComment,
 * which also updates the cached list; then the caller is told and the screen closes. If it fails,
 * the screen stays open with the edits in place.
 */
import type { Person, UploadedImage } from '@protocol';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput, View } from 'react-native';

import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { GrowingTextInput } from '@/Interface/Controls';
import { FormHeader } from '@/Interface/Header';
import { MainViewScroll, useOwnScrollValue } from '@/Interface/MainView';
import { ConfirmChanges } from '@/Interface/Overlays';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { Typography, useTypography } from '@/Interface/Typography';
import { type ScreenProps, useCancel, useLeave } from '@/navigation';
import { changedFields, displayName } from '@/utils';

import { commentServerActions } from '../actions';
import type { CommentPicture, CommentsCache } from '../data';
import { KeyboardBarLayout } from '../input/KeyboardBarLayout';
import { ImageKeyboardAccessory } from './ImageKeyboardAccessory';
import { InputImageThumbnail } from './InputImageThumbnail';

/**
 * Merges this screen's parameters into the shared route types, which is how ScreenProps knows them
 * below.
 */
declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    EditComment: {
      text?: string;
      image?: UploadedImage | null;
      author?: Person;
      /** The list that shows the comment. */
      cacheName?: CommentsCache;
      /**
       * Called after a successful save, just before the screen leaves.
       */
      onUpdate?: () => void;
    };
  }
}

/** Long enough for the screen, or the picture's drawer, to have finished moving. */
const FOCUS_DELAY = 450;

export function EditComment({ route, navigation }: ScreenProps<'EditComment'>) {
  // The null default matters for the comparison below: picking a picture and removing it again
  // ends at null, which would differ from undefined and count as a change.
  const { _id, text = '', image: stored = null, author, cacheName, onUpdate } = route.params;
  const theme = useTheme();
  const styles = useStyles(themed);
  const font = useTypography({ variant: 'Paragraph' });
  const animatedValue = useOwnScrollValue();

  const [message, setMessage] = useState(text);
  const [image, setImage] = useState<CommentPicture | null>(stored);
  const [processing, setProcessing] = useState(false);
  // The picture is compared by reference, so a newly picked one is a change even if it looks the
  // same.
  const hasChanges = message !== text || image !== stored;
  // A comment needs words or a picture. Clearing the text of one without a picture disables
  // saving, while with a picture it may be empty.
  const canSave = hasChanges && (!!message || !!image);

  const input = useRef<TextInput>(null);
  // Runs again when the picture or the processing state changes, so the caret returns after
  // choosing a picture or after a failed save. The cleanup drops the earlier timer, and the focus
  // check keeps a screen in the background from opening the keyboard.
  useEffect(() => {
    const timer = setTimeout(() => navigation.isFocused() && input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [navigation, image, processing]);

  const removeRoute = useLeave();
  function leave() {
    Keyboard.dismiss();
    removeRoute();
  }

  const cancelling = useCancel({
    hasChanges,
    isSending: processing,
    // Unsaved edits are given up only after the question; without any, the screen closes at once.
    onCancel: () => (hasChanges ? ConfirmChanges({ onBack: leave }) : leave()),
  });

  function save() {
    setProcessing(true);
    // The stored values go first, the edited ones second. updateComment uploads each picture it is
    // handed, so an untouched one has to stay out of the changes.
    const changes = changedFields({ message: text, image: stored }, { message, image });
    // Processing is reset only on failure, which allows another try. After a success it stays on
    // while the screen closes, so that nothing can be saved twice.
    commentServerActions.updateComment({ itemId: _id, cacheName, ...changes }).then(
      () => {
        onUpdate?.();
        leave();
      },
      () => setProcessing(false),
    );
  }

  return (
    <KeyboardBarLayout
      backgroundColor={theme.keyboardAccessory.background}
      bar={<ImageKeyboardAccessory disabled={!!image} onChange={setImage} />}
    >
      <FormHeader
        title={__('system.edit')}
        scheme="White"
        border
        animatedValue={animatedValue}
        cancelling={cancelling}
        action={__('system.save')}
        disabled={!canSave}
        processing={processing}
        onAction={save}
      />
      <MainViewScroll
        animatedValue={animatedValue}
        keyboardShouldPersistTaps="always"
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {author && (
          <View style={styles.author}>
            <Avatar user={author} size={40} />
            <Typography variant="Labels" style={styles.name}>
              {displayName(author)}
            </Typography>
          </View>
        )}
        <GrowingTextInput
          ref={input}
          value={message}
          onChangeText={setMessage}
          aria-label={__('comments.add_comment')}
          placeholder={__('form.placeholder.write_here')}
          placeholderTextColor={theme.textInput.placeholder}
          keyboardAppearance={theme.name === 'dark' ? 'dark' : 'light'}
          scrollEnabled={false}
          style={[font, styles.field]}
        />
        <InputImageThumbnail image={image} onRemove={() => setImage(null)} />
      </MainViewScroll>
    </KeyboardBarLayout>
  );
}

const themed = createStyles(({ theme }) => ({
  page: { backgroundColor: theme.textInput.backgroundColor },
  content: { gap: 16, padding: 20, paddingBottom: 50 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  field: { minHeight: 48, padding: 0, textAlignVertical: 'top' },
}));
