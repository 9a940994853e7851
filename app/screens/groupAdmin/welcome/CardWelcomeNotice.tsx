/*
 * Draws a welcome post as a card with its text, its signature and a waving hand, and offers a
 * second form that can be dismissed. That form wraps the card in `Dismissable`, whose fading
 * `close` becomes the card's close button. Swipe and button both end in `dismiss`, which hides the
 * card locally and, where a post is named, on the server as well.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { alreadyTold } from '@/api';
import { useLayoutAnimation } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import { CloseButton } from '@/Interface/Button';
import { Card, CardHeader } from '@/Interface/Card';
import { Illustration } from '@/Interface/Illustrations';
import { ReadMore } from '@/Interface/ReadMore';
import { Typography } from '@/Interface/Typography';
import { noticeServerActions } from '@/screens/notices';
import { displayName } from '@/utils';

import { Dismissable } from './Dismissable';
import type { WelcomePost } from './welcomePost';

interface CardWelcomeNoticeProps extends WelcomePost {
  /**
   * Its title stands in the signature where no unit is given.
   */
  group: { title: string };
  /** In whose name newcomers are greeted, if not the group's. */
  unit?: { name: string };
  /**
   * Its presence decides two things together: the button is drawn, and the text gets a right
   * margin so as not to run beneath it.
   */
  onClose?: () => void;
}

/** A welcome post as newcomers get to know it. */
export const CardWelcomeNotice = ({
  text,
  sender,
  group,
  unit,
  onClose,
}: CardWelcomeNoticeProps) => (
  <Card>
    <ReadMore
      mode="Linkify"
      variant="Description"
      numberOfLines={5}
      moreLabel={__('system.read_more_long')}
      style={onClose && styles.besideClose}
    >
      {text}
    </ReadMore>
    <CardHeader leftComponent={<Avatar user={sender} size={40} />} style={styles.signature}>
      <Typography variant="DescriptionBold">
        {sender
          ? displayName(sender)
          : __('groups.collaborator_details.selected_collaborator.not_selected')}
      </Typography>
      <Typography variant="SmallDescription" color="SecondaryGrey" numberOfLines={3}>
        {unit
          ? `${__('system.unit_admin')} • ${unit.name}`
          : `${__('system.group_owner')} • ${group.title}`}
      </Typography>
    </CardHeader>
    <View style={styles.corner}>
      {unit ? (
        <Illustration.WavingHandYellow style={styles.yellowHand} />
      ) : (
        <Illustration.WavingHandDots style={styles.dottedHand} />
      )}
    </View>
    {onClose && <CloseButton onPress={onClose} style={styles.close} />}
  </Card>
);

interface DismissableWelcomeNoticeProps extends Omit<CardWelcomeNoticeProps, 'onClose'> {
  /** The post that the card stands for. It leaves the feed with the card. */
  _id?: string;
}

/** The same card for somebody who has read it: a swipe or the button takes it away. */
export function DismissableWelcomeNotice({ _id, ...card }: DismissableWelcomeNoticeProps) {
  // Lives as long as the mounted component. What keeps the card away after a remount is the call
  // to the server.
  const [isHidden, setHidden] = useState(false);
  const animateNextLayout = useLayoutAnimation();
  if (isHidden) return null;

  // Runs after the content has faded or slid out, so what remains to be done is to close the gap
  // it leaves.
  function dismiss() {
    // Has to come before the state change, since it is the layout following that change which is
    // to be animated.
    animateNextLayout();
    setHidden(true);
    // The card does not wait for the answer and stays hidden if the call fails. Without an id
    // there is no post to hide, and the card goes from this screen alone.
    if (_id) void noticeServerActions.hide(_id).catch(alreadyTold);
  }
  return (
    <Dismissable onDismiss={dismiss}>
      {(close) => <CardWelcomeNotice {...card} onClose={close} />}
    </Dismissable>
  );
}

/**
 * The hands reach past the corner by negative offsets and are cut off there by `overflow:
 * 'hidden'`. The corner lies over the card, so it lets touches through to what is below, and the
 * signature's right padding keeps its text away from the picture.
 */
const styles = StyleSheet.create({
  besideClose: { marginRight: 32 },
  close: { position: 'absolute', top: 8, right: 8 },
  signature: { marginTop: 16, paddingRight: 76 },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    width: 100,
    height: 100,
    overflow: 'hidden',
    borderBottomRightRadius: 16,
    pointerEvents: 'none',
  },
  yellowHand: { right: -6, bottom: -6 },
  dottedHand: { right: -15, bottom: -15 },
});
