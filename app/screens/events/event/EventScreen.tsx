/*
 * Lays out a loaded event: cover, name, actions and description. Name and description pass through
 * useTranslate first, and the result goes into a copy of the event. Visitors get the content in a
 * plain cover list, everybody else in one with comments, a menu and a footer for commenting. Both
 * lists share the same cover and content.
 */
import type { EventRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useTranslate } from '@/api';
import { CoverImage } from '@/Interface/Illustrations';
import { MainViewCoverList } from '@/Interface/MainView';
import { useLeave } from '@/navigation';
import { CommentsCover } from '@/screens/comments';

import type { UpdateEvent } from '../data';
import { EventAbout } from './EventAbout';
import { EventActions } from './EventActions';
import { EventComments } from './EventComments';
import { EventCover } from './EventCover';
import { EventMenu } from './EventMenu';
import { EventName } from './EventName';

interface EventScreenProps {
  event: EventRecord;
  /**
   * Called without an event here, which asks for a fresh load; EventActions receives it as it is.
   */
  onUpdate: UpdateEvent;
  /** Somebody who came here from outside, and has just got an account. */
  isNewcomer?: boolean;
  /** Somebody without an account, who may look but not go further. */
  isVisitor?: boolean;
}

export function EventScreen({ event, onUpdate, isNewcomer, isVisitor }: EventScreenProps) {
  const leave = useLeave();
  // Drops whatever the callbacks pass, so that no argument of theirs is taken for a changed event.
  const reload = () => onUpdate();
  // The order matters: the results are read back by position, the name at 0 and the description at
  // 1.
  const text = useTranslate([event.name, event.description]);
  // A text without a result falls back to the original. Just the title, EventName and EventAbout
  // use this copy; the actions, the cover picture and the menu work with the untranslated event.
  const shown = {
    ...event,
    name: text.result[0] ?? event.name,
    description: text.result[1] ?? event.description,
  };

  const cover = {
    title: shown.name,
    leftComponent: isVisitor ? 'Close' : 'Back',
    backAction: leave,
    coverImage: event.image,
    placeholderImage: <CoverImage text={event.name} mode="wide" />,
    imageComponent: <EventCover event={event} onChange={reload} />,
  };
  const content = (
    <View style={styles.content}>
      <EventName event={shown} isTranslated={!!text.translated} />
      <EventActions {...{ event, onUpdate, isNewcomer, isVisitor }} />
      <EventAbout event={shown} text={text} isVisitor={isVisitor} />
    </View>
  );

  // This list has no loading state to follow, so refreshing stays false.
  if (isVisitor) {
    return (
      <MainViewCoverList {...cover} refreshing={false} onRefresh={reload}>
        {content}
      </MainViewCoverList>
    );
  }
  return (
    <CommentsCover
      {...cover}
      itemType="Events"
      itemId={event._id}
      canComment={event.canComment}
      canViewComments={event.canViewComments}
      onCommentsLoad={reload}
      rightComponent={({ scheme }) => <EventMenu {...{ event, scheme }} />}
      footerComponent={<EventComments canComment={event.canComment} />}
    >
      {content}
    </CommentsCover>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 16 } });
