/*
 * Loads one recruitment link and offers its address as share actions, a tappable address and a QR
 * code, along with a preview and the permissions it gives. The same screen serves two moments:
 * right after creation, when the route carries summary, and later, when the link is opened from
 * the list. In the first case the header ends the flow with a done button; in the second it may
 * offer editing. The code picture is created once in the page and handed to both parts that use
 * it.
 */
import type { GroupInviteRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useMethod } from '@/api';
import { __ } from '@/i18n';
import { StackHeaderAction, useHeaderAction } from '@/Interface/Header';
import { ImageWithPreloader } from '@/Interface/Image';
import { Loading } from '@/Interface/Loading';
import { MainViewList } from '@/Interface/MainView';
import { TouchablePush } from '@/Interface/Pressable';
import { QRCodeCard, ShareWays, useCodePicture } from '@/Interface/QRCode';
import { ReadMore } from '@/Interface/ReadMore';
import { CrossFade, Unavailable, useLoadedRecord } from '@/Interface/States';
import { Surface } from '@/Interface/Surface';
import { useTheme } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';
import { External, Navigate, type ScreenProps } from '@/navigation';
import { Permissions, permissionsOf } from '@/screens/groups';

type Props = ScreenProps<'GroupInviteMemberRecruitmentLink'>;

/** Shares a recruitment link, and shows what it brings. */
export function GroupInviteMemberRecruitmentLink({ route }: Props) {
  // The summary flag is set by the create screen and is absent when the link is opened from the
  // list. It holds back EditAction, whose header action would compete with the done button.
  const { _id: inviteId, summary: isNew } = route.params;
  const loaded = useLoadedRecord(useMethod('v2:groups.inviteDetails', { inviteId }));
  const { record: link, error, isLoading, reload } = loaded;
  return (
    <CrossFade isLoading={isLoading} Placeholder={Loading}>
      {link ? (
        <Link link={link} />
      ) : (
        <Unavailable error={error} refusal={__('errors.not_found.title')} onRetry={reload} />
      )}
      {link?.canEdit && !isNew && <EditAction inviteId={inviteId} />}
    </CrossFade>
  );
}

// These options depend on the route alone, so they apply before the link has loaded. Without
// summary the spread adds nothing and the header keeps its usual sides; with it, the left side is
// emptied and done goes back.
GroupInviteMemberRecruitmentLink.navigationOptions = ({ route: { params } }: Props) => ({
  title: __('groups.invite_member.recruitment_link.title'),
  alwaysShowTitle: true,
  ...(params.summary && {
    leftComponent: null,
    rightComponent: (
      <StackHeaderAction bold onPress={() => void Navigate.back()}>
        {__('system.done')}
      </StackHeaderAction>
    ),
  }),
});

/**
 * Exists as a component so that the header hook can depend on a condition. Hooks can't be called
 * conditionally, but the parent can mount this or leave it out, once the link is loaded and known
 * to be editable.
 */
function EditAction({ inviteId }: { inviteId: string }) {
  useHeaderAction({
    label: __('system.edit'),
    onPress: () => void Navigate.to('GroupInviteMemberRecruitmentEdit', { _id: inviteId }),
  });
  return null;
}

function Link({ link }: { link: GroupInviteRecord }) {
  // The address may be absent from the record; the default keeps it a string for the parts below
  // that take one.
  const { shortUrl = '' } = link;
  // One picture object goes to both ShareWays and QRCodeCard, which ties sharing to the code drawn
  // at the bottom of the page. Calling the hook separately for each would break that tie.
  const picture = useCodePicture();
  return (
    <MainViewList contentContainerStyle={styles.page}>
      <ShareWays
        picture={picture}
        address={shortUrl}
        subject={__('groups.invite_member.recruitment_link.mail_subject')}
        body={__('form.please_join_tuvo_group', { shortUrl })}
      />
      <TouchablePush role="link" scale={0.98} onPress={() => External.outside(shortUrl)}>
        <Surface variant="HighElevated" style={styles.address}>
          <Typography variant="HeaderMUltraLight" style={styles.centred}>
            {shortUrl}
          </Typography>
        </Surface>
      </TouchablePush>
      <Preview link={link} />
      <View style={styles.rights}>
        <Typography role="heading" aria-level={2} variant="Labels">
          {__('groups.invite_member.recruitment_link.header')}
        </Typography>
        <Permissions permissions={permissionsOf(link)} />
      </View>
      <QRCodeCard picture={picture} address={shortUrl} />
    </MainViewList>
  );
}

/** The page that the link opens, in short. */
function Preview({ link: { _id, title, message, coverImage } }: { link: GroupInviteRecord }) {
  // Read before the early return, as hooks must run in the same order on each render. It is the
  // colour of the HighElevated surface below, which ReadMore needs in order to blend in with it.
  const { backgroundColor } = useTheme().surface.HighElevated;
  // Any one of the three is enough for a preview. A link with just a cover shows the picture
  // without the block of words and takes its label from the translation; a link with just a
  // message shows the words and needs no label.
  if (!title && !message && !coverImage) return null;
  return (
    <TouchablePush
      scale={0.98}
      // A picture alone has no words that could name it.
      aria-label={
        title || message ? undefined : __('groups.invite_member.recruitment_link.preview')
      }
      onPress={() => void Navigate.to('GroupInvite', { _id, preview: true })}
    >
      <Surface variant="HighElevated">
        {coverImage && (
          <ImageWithPreloader source={{ uri: coverImage.secure_url }} style={styles.cover} />
        )}
        {!!(title || message) && (
          <View style={styles.words}>
            {!!title && <Typography variant="HeaderM">{title}</Typography>}
            {!!message && (
              <ReadMore
                numberOfLines={3}
                variant="Description"
                backgroundColor={backgroundColor}
                moreLabel={__('groups.invite_member.recruitment_link.preview')}
              >
                {message}
              </ReadMore>
            )}
          </View>
        )}
      </Surface>
    </TouchablePush>
  );
}

/**
 * The cover rounds its top corners alone, since the words may follow directly beneath it.
 */
const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  address: { padding: 16 },
  centred: { textAlign: 'center' },
  rights: { gap: 8 },
  cover: { height: 190, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  words: { gap: 4, padding: 16 },
});
