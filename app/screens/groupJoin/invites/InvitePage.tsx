/*
 * Frames both kinds of invitation, for groups and for units. InvitePage decides from the
 * invitation, the error and the waiting time whether to show the skeleton, the stalled state, the
 * not-found state or the content. The content is a render function, called only with an invitation
 * that exists, and builds its layout with InviteCover.
 */
import type { ShortUnit, UploadedImage } from '@protocol';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { isConnectionError } from '@/api';
import { Avatar } from '@/Interface/Avatar';
import { StackHeader } from '@/Interface/Header';
import { CoverImage } from '@/Interface/Illustrations';
import { Placeholder, PlaceholderContainer } from '@/Interface/Loading';
import { MainViewCoverList, StalledState, useIsStalled } from '@/Interface/MainView';
import { CrossFade, NotFound } from '@/Interface/States';

interface InvitePageProps<Invite> {
  invite: Invite | null | undefined;
  error: Error | undefined;
  fetch: () => unknown;
  children: (invite: Invite, reread: () => void) => ReactNode;
}

/** An invitation that the invited person has opened, from its skeleton to its end. */
export function InvitePage<Invite>({ invite, error, fetch, children }: InvitePageProps<Invite>) {
  // An error from anything but the connection ends the page, even if an invitation is still held
  // from before. This is how a reread after a withdrawal turns the content into NotFound. A
  // connection error leaves loaded content in place, or keeps the page waiting if there is none.
  const isGone = !!error && !isConnectionError(error);
  // Waiting counts only while there is neither an invitation nor a final error.
  const { isStalled, restart } = useIsStalled(!invite && !isGone);

  // The wait starts over along with the request, so the new attempt is not judged by the time the
  // old one took.
  function retry() {
    restart();
    void fetch();
  }

  // The plain header appears only where the content does not, since InviteCover has its own Close
  // button and two would otherwise be shown.
  return (
    <>
      {(!invite || isGone) && <StackHeader leftComponent="Close" />}
      <CrossFade isLoading={!invite && !isGone && !isStalled} Placeholder={InvitePlaceholder}>
        {isGone ? <NotFound action={null} /> : invite && children(invite, () => void fetch())}
        {isStalled && <StalledState onRetry={retry} />}
      </CrossFade>
    </>
  );
}

interface InviteCoverProps {
  title: string;
  /** What the person is invited to, for a cover of its own where there is no picture. */
  name: string;
  coverImage: UploadedImage | null | undefined;
  unit?: ShortUnit;
  children: ReactNode;
}

export const InviteCover = ({ title, name, coverImage, unit, children }: InviteCoverProps) => (
  <MainViewCoverList
    title={title}
    leftComponent="Close"
    coverImage={coverImage}
    placeholderImage={<CoverImage text={name} mode="wide" />}
    imageComponent={
      unit && (
        <View style={styles.unit}>
          <Avatar unit={unit} size={56} />
        </View>
      )
    }
  >
    <View style={styles.content}>{children}</View>
  </MainViewCoverList>
);

function InvitePlaceholder() {
  return (
    <PlaceholderContainer dark style={styles.placeholder}>
      <Placeholder style={styles.title} />
      <Placeholder style={styles.subtitle} />
    </PlaceholderContainer>
  );
}

const styles = StyleSheet.create({
  unit: { alignSelf: 'flex-start', marginLeft: 16, marginBottom: 24 },
  content: { gap: 24, padding: 24 },
  placeholder: { gap: 12, padding: 24 },
  title: { width: '50%', height: 26 },
  subtitle: { width: '64%', height: 18 },
});
