/*
 * Draws the row in which a comment is written: the picture button, a box with the thumbnail above
 * the text field, and the send button. Text, picture and progress come from `useCommentDraft`
 * under the item's id, and nothing is kept here. What is typed or picked goes into that draft and
 * comes back as the values shown. A press on send runs the hook's `send`, which empties the field
 * and passes the draft to `onSend`.
 */
import type { RefObject } from 'react';
import { type TextInput, View } from 'react-native';

import { __ } from '@/i18n';
import { GrowingTextInput } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import { ImageWithPreloader } from '@/Interface/Image';
import { TouchablePush } from '@/Interface/Pressable';
import { createStyles, useStyles, useTheme } from '@/Interface/Theme';
import { useTypography } from '@/Interface/Typography';
import { aspectRatioOf } from '@/utils';

import type { CommentsVariant } from '../data';
import { sourceOf } from '../pictures';
import { AddImage, SendButton } from './buttons';
import { type Draft, useCommentDraft } from './useCommentDraft';

interface CommentsKeyboardAccessoryProps {
  itemId: string;
  variant: CommentsVariant;
  /**
   * Made by the caller, so that it can reach the field too. It is null until the field is mounted,
   * hence the optional call where it is focused.
   */
  inputRef: RefObject<TextInput | null>;
  /** A rejection puts the comment back into the field. */
  onSend: (draft: Draft) => Promise<unknown>;
}

/**
 * In points. The width follows from the picture: a ratio of 1.5 gives 96 * 1.5 = 144. A very wide
 * picture is held inside the box by `maxWidth`.
 */
const THUMBNAIL_HEIGHT = 96;

/** The bar in which a comment is written. */
export function CommentsKeyboardAccessory({
  itemId,
  variant,
  inputRef,
  onSend,
}: CommentsKeyboardAccessoryProps) {
  // `canSend` is false during sending and when the draft has neither text nor picture, so a
  // picture alone is enough. The field itself stays open during sending, and what is typed then
  // becomes the next draft.
  const { message, write, image, setImage, processing, canSend, send } = useCommentDraft(
    itemId,
    onSend,
  );
  const { inputSearch, name: themeName } = useTheme();
  const styles = useStyles(themed, { variant });
  // Takes the line height out of the typography, so that only the other font values reach the
  // field.
  const { lineHeight: _, ...font } = useTypography({ variant: 'Input' });

  // The field grows with its text up to 110 points, or up to 72 when the thumbnail already takes
  // room in the box.
  return (
    <View style={styles.bar}>
      <AddImage
        variant={variant}
        // The picture of a comment that is on its way may yet come back.
        disabled={!!image || processing}
        onChange={(picked) => {
          // Runs only after a successful pick. The focus then goes to the field, so that a text
          // can be added to the picture straight away.
          setImage(picked);
          inputRef.current?.focus();
        }}
      />
      <View style={styles.box}>
        {image && (
          <View style={styles.strip}>
            <View style={styles.thumbnail}>
              <ImageWithPreloader
                source={sourceOf(image)}
                style={[styles.picture, { width: THUMBNAIL_HEIGHT * aspectRatioOf(image) }]}
              />
              <TouchablePush
                aria-label={__('system.remove_photo')}
                hitSlop={12}
                onPress={() => setImage(undefined)}
                style={styles.remove}
              >
                <Icons.Close size={12} color="White" />
              </TouchablePush>
            </View>
          </View>
        )}
        <GrowingTextInput
          ref={inputRef}
          value={message}
          onChangeText={write}
          aria-label={__('comments.input')}
          placeholder={__('comments.input')}
          placeholderTextColor={inputSearch.placeholderColor}
          keyboardAppearance={themeName === 'dark' ? 'dark' : 'light'}
          enablesReturnKeyAutomatically
          style={[font, styles.input, { maxHeight: image ? 72 : 110 }]}
        />
      </View>
      <SendButton {...{ variant, processing }} disabled={!canSend} onPress={send} />
    </View>
  );
}

/**
 * Items line up at the bottom, so the buttons stay beside the last line of text as the field
 * grows. The box is at least 40 high, the same number from which the round buttons are scaled,
 * which keeps a single line level with them at normal text size.
 */
const themed = createStyles(({ theme }, { variant }: { variant: CommentsVariant }) => {
  const { inputBackground, border } = theme.comments.keyboardAccessory[variant];
  return {
    bar: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: 8,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderTopWidth: 1,
      borderColor: inputBackground,
    },
    box: {
      flex: 1,
      minHeight: 40,
      justifyContent: 'center',
      borderRadius: 25,
      backgroundColor: inputBackground,
    },
    input: {
      paddingHorizontal: 16,
      paddingTop: 10,
      paddingBottom: 10,
      color: theme.inputSearch.textColor,
    },
    strip: { flexDirection: 'row', padding: 10, borderBottomWidth: 1, borderColor: border },
    thumbnail: { flexShrink: 1 },
    picture: {
      height: THUMBNAIL_HEIGHT,
      maxWidth: '100%',
      borderRadius: 16,
      backgroundColor: theme.palette.SecondaryGrey,
    },
    remove: {
      position: 'absolute',
      top: 4,
      right: 4,
      width: 20,
      height: 20,
      borderRadius: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.palette.AlmostBlack,
    },
  };
});
