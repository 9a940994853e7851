/*
 * Shows the author or place, the age, the text and the picture of a post. The text passes through
 * the translation hook, whose state also drives the translate control and the credit below it. The
 * header takes its name from the shared description of a post.
 */
import type { NoticeRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { useTranslate } from '@/api';
import { useAge } from '@/hooks';
import { __ } from '@/i18n';
import { CardHeader } from '@/Interface/Card';
import { TypographyEmbeds } from '@/Interface/Embeds';
import { Icons } from '@/Interface/Icons';
import { TouchablePush } from '@/Interface/Pressable';
import { useTheme } from '@/Interface/Theme';
import { Translate, TranslatePoweredByGoogle } from '@/Interface/Translate';
import { Typography } from '@/Interface/Typography';
import { Navigate, useGoToMemberAction } from '@/navigation';

import { describeNotice } from '../describeNotice';
import { NoticeAvatars } from '../NoticeAvatars';
import { NoticeImage } from '../NoticeImage';

/** A post in full. */
export function NoticeBody({ notice }: { notice: NoticeRecord }) {
  const { message, image } = notice;
  // The hook takes a list of texts, so the message goes in as the only one and its translation is
  // read back at index 0. Until there is one, the original message is shown.
  const text = useTranslate([message]);

  return (
    <View style={styles.body}>
      <NoticeHeader notice={notice} />
      <TypographyEmbeds>{text.result[0] ?? message}</TypographyEmbeds>
      {text.translated && <TranslatePoweredByGoogle />}
      <Translate {...text} translated={!!text.translated} />
      {image && (
        <TouchablePush
          aria-label={__('system.photo')}
          scale={1}
          onPress={() => Navigate.to('ImageModalPreview', { source: image.secure_url })}
          style={styles.picture}
        >
          <NoticeImage image={image} />
        </TouchablePush>
      )}
    </View>
  );
}

function NoticeHeader({ notice }: { notice: NoticeRecord }) {
  const { main } = useTheme();
  // Serves as the visible name and as the label of the avatar button, which has no text of its
  // own.
  const { name } = describeNotice(notice);
  const age = useAge(notice.createdAt, { short: true, simple: true });
  // A post without a group passes no groupId, so the member is opened by user alone.
  const goToAuthor = useGoToMemberAction({ userId: notice.author._id, groupId: notice.group?._id });

  return (
    <CardHeader
      style={styles.header}
      leftComponent={
        <TouchablePush aria-label={name} onPress={goToAuthor}>
          <NoticeAvatars notice={notice} ground={main.alternateBackgroundColor} />
        </TouchablePush>
      }
    >
      <Typography variant="DescriptionBold" numberOfLines={2}>
        {name}
      </Typography>
      <View style={styles.age}>
        <Typography variant="Description" color="SecondaryGrey">
          {age}
        </Typography>
        <Icons.Post size={18} color="SecondaryGrey" />
      </View>
    </CardHeader>
  );
}

/**
 * The picture's side margin of -16 cancels the body's padding of 16, so the image runs from edge
 * to edge while the text stays inset.
 */
const styles = StyleSheet.create({
  body: { paddingHorizontal: 16 },
  header: { marginVertical: 10 },
  age: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { marginTop: 20, marginHorizontal: -16 },
});
