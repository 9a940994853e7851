/*
 * Lays the account's logo and the photo action over a group's cover and fades both as the page
 * scrolls. A new photo and a removal take the same path to the server through one save function,
 * and its running state goes back to the action.
 */
import type { GroupRecord } from '@protocol';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { alreadyTold } from '@/api';
import { useProcessing } from '@/hooks';
import { __ } from '@/i18n';
import { Avatar } from '@/Interface/Avatar';
import type { ScrollValue } from '@/Interface/Header';
import { CoverImageAction, useCoverMetrics } from '@/Interface/MainView';
import { type FramedImage, ImagePicker } from '@/Interface/Pickers';
import { groupServerActions } from '@/screens/groups';

interface GroupCoverProps {
  group: GroupRecord;
  /** Comes from the card under the cover. */
  animatedValue?: ScrollValue;
}

/** What stands on the cover: whose group it is, and for its owners the way to change the photo. */
export function GroupCover({ group, animatedValue }: GroupCoverProps) {
  const { _id, account, coverImage, canEdit } = group;
  const [processing, run] = useProcessing();
  const { imageComponentOffset: start } = useCoverMetrics();
  // Opaque up to `start` and gone ten units later. With a start of 200, an offset of 205 gives an
  // opacity of 0.5, and clamping keeps it at 0 from 210 on. Without a scroll value the offset
  // counts as 0.
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(animatedValue?.get() ?? 0, [start, start + 10], [1, 0], 'clamp'),
  }));

  // A null `uri` stands for removing the photo.
  const save = (uri: string | null, meta?: FramedImage['meta']) =>
    void run(() => groupServerActions.updateCoverImage(_id, uri, meta), alreadyTold);

  return (
    <Animated.View style={[styles.cover, fading]}>
      {!!account.logo && (
        <View style={styles.logo}>
          <Avatar account={account} size={56} />
        </View>
      )}
      <CoverImageAction
        editable={canEdit}
        editLabel={__('system.edit_image')}
        coverImage={coverImage ?? 'PLACEHOLDER'}
        processing={processing}
        style={styles.change}
        onPress={() =>
          ImagePicker.show({
            // An update without a `uri` is dropped, since null would mean removal here. Removing
            // is offered only while there is a photo.
            onUpdate: ({ uri, meta }) => uri && save(uri, meta),
            onRemove: coverImage ? () => save(null) : undefined,
          })
        }
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cover: { alignSelf: 'stretch', flexGrow: 1 },
  // Clear of the card's rounded edge.
  change: { right: 16, bottom: 24 },
  logo: { position: 'absolute', left: 16, bottom: 24 },
});
