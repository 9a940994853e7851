import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useDeferredValue,
  useImperativeHandle,
  useRef,
} from 'react';
import { type TextInput, View } from 'react-native';

import { useStableCallback } from '@/hooks';
import type { ScrollValue } from '@/Interface/Header';
import {
  coverListProps,
  MainViewCoverCard,
  MainViewCoverFrame,
  type MainViewCoverFrameProps,
  MainViewFlatList,
  rowKey,
  useOwnScrollValue,
} from '@/Interface/MainView';
import { useTheme } from '@/Interface/Theme';
import { injectProps } from '@/utils';

import type { CommentsVariant } from './data';
import { CommentsKeyboardAccessory } from './input/CommentsKeyboardAccessory';
import { KeyboardBarLayout } from './input/KeyboardBarLayout';
import type { Draft } from './input/useCommentDraft';
import { OlderComments } from './OlderComments';
import { Comment } from './row/Comment';
import { type CommentsOptions, useComments } from './useComments';
import { useCommentsScroll } from './useCommentsScroll';
import { useGround } from './useGround';

export interface CommentsHandle {
  /** Puts the caret into the comment field. */
  focus: () => void;
  /** Shows the newest comment, once the comments are there. */
  scrollToEnd: () => void;
}

/** What a section gives its `footerComponent`. */
export interface CommentsFooterProps {
  count?: number;
  focus?: () => void;
}

export interface CommentsProps extends CommentsOptions {
  ref?: Ref<CommentsHandle>;
  variant?: CommentsVariant;
  canComment?: boolean;
  animatedValue?: ScrollValue;
  /** The item itself, above its comments. */
  children?: ReactNode;
  footerComponent?: ReactElement<CommentsFooterProps>;
  onCommentAdded?: () => void;
  onCommentRemoved?: () => void;
  /** Lays the page over a cover picture, under a header of its own. */
  cover?: Cover;
  /** Stands at the foot of the cover. */
  imageComponent?: ReactNode;
}

export type Cover = Omit<MainViewCoverFrameProps, 'animatedValue' | 'coverHeight' | 'children'>;

/**
 * A whole screen: an item, its comments, and the bar to write one. It keeps clear of the tab bar
 * by itself, and highlights the comment that its route names in `highlightComment`.
 */
export function Comments({
  ref,
  variant = 'Default',
  canComment,
  animatedValue: given,
  children,
  footerComponent,
  onCommentAdded,
  onCommentRemoved,
  cover,
  imageComponent,
  ...options
}: CommentsProps) {
  const { background } = useTheme().comments.keyboardAccessory[variant];
  const ground = useGround(variant);
  const animatedValue = useOwnScrollValue(given);
  const state = useComments(options);
  const { listRef, scrollToEnd, onContentLayout } = useCommentsScroll(state);

  // The item is what was asked for. All that stands under it follows a frame later.
  const isWhole = useDeferredValue(true, false);

  const inputRef = useRef<TextInput>(null);
  const focus = useStableCallback(() => inputRef.current?.focus());
  useImperativeHandle(ref, () => ({ focus, scrollToEnd }));

  // The rows keep their drawing when the screen makes a new handler.
  const onRemoved = useStableCallback(() => onCommentRemoved?.());

  async function onSend(draft: Draft) {
    await state.add(draft);
    scrollToEnd();
    onCommentAdded?.();
  }

  const content = (
    <>
      {children}
      {isWhole && injectProps(footerComponent, { focus, count: state.count })}
    </>
  );
  const header = (
    <>
      <View onLayout={onContentLayout}>
        {cover ? (
          <MainViewCoverCard {...{ animatedValue, imageComponent }}>{content}</MainViewCoverCard>
        ) : (
          content
        )}
      </View>
      {isWhole && (
        <View style={ground}>
          {state.highlighted && (
            <Comment comment={state.highlighted} highlighted {...{ variant, onRemoved }} />
          )}
          <OlderComments {...{ state, variant }} />
        </View>
      )}
    </>
  );

  const list = (
    <MainViewFlatList
      ref={listRef}
      animatedValue={animatedValue}
      {...(cover ? coverListProps : { style: ground })}
      {...(canComment && {
        contentContainerStyle: { paddingBottom: cover ? 0 : 50 },
        scrollIndicatorInsets: { bottom: 0 },
      })}
      data={isWhole ? state.comments : []}
      keyExtractor={rowKey}
      renderItem={({ item }) => <Comment comment={item} {...{ variant, onRemoved }} />}
      ListHeaderComponent={header}
      initialNumToRender={20}
      maxToRenderPerBatch={10}
      keyboardShouldPersistTaps="handled"
      onRefresh={() => void state.reload()}
    />
  );

  return (
    <KeyboardBarLayout
      backgroundColor={background}
      bar={
        isWhole &&
        canComment && (
          <CommentsKeyboardAccessory itemId={options.itemId} {...{ variant, inputRef, onSend }} />
        )
      }
    >
      {cover ? (
        <MainViewCoverFrame {...cover} animatedValue={animatedValue}>
          {list}
        </MainViewCoverFrame>
      ) : (
        list
      )}
    </KeyboardBarLayout>
  );
}
