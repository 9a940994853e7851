/*
 * Offers the available cover pictures as round radio buttons, sized like the recruitment cards.
 * Covers without an image are dropped first, and if none is left the whole field disappears. The
 * caller owns the value: the chosen picture is shown in full with a checkmark faded in over it,
 * the others at half strength.
 */
import type { ImageRef, UploadedImage } from '@protocol';
import { StyleSheet, View } from 'react-native';

import { __ } from '@/i18n';
import { FormItem } from '@/Interface/Form';
import { Icons } from '@/Interface/Icons';
import { ImageWithPreloader } from '@/Interface/Image';
import { Fade } from '@/Interface/Motion';
import { TouchablePush } from '@/Interface/Pressable';
import { palette } from '@/Interface/Theme';
import { Typography } from '@/Interface/Typography';

import { roundPicture, useCardWidth } from './CardRecruitment';

/**
 * Looked up by the cover's `imageRef`, so a further kind of cover needs an entry here before it
 * can be labelled.
 */
const labels = {
  GROUPS_COVER_IMAGE: 'groups.invite_member.recruitment_link_form.cover_photo.group_photo',
  UNITS_COVER_IMAGE: 'groups.invite_member.recruitment_link_form.cover_photo.unit_photo',
} as const;

interface CoverChoiceProps {
  /**
   * A cover may be listed without an image, so callers can pass what they have unfiltered.
   */
  covers: { imageRef: ImageRef; image?: UploadedImage | null }[];
  value: ImageRef;
  onChange: (imageRef: ImageRef) => void;
}

/** The picture that a link shows; nothing where there is none to choose. */
export function CoverChoice({ covers, value, onChange }: CoverChoiceProps) {
  // Called before the early return, as hooks must run on every render.
  const width = useCardWidth();
  const circle = { width, height: width, borderRadius: width / 2 };
  // Filters and narrows in one step: an empty array removes the entry, and what remains has an
  // `image` that is known to exist. Two covers of which one is null leave one, which is still
  // shown as a choice.
  const there = covers.flatMap(({ imageRef, image }) => (image ? { imageRef, image } : []));
  if (there.length === 0) return null;

  return (
    <FormItem label={__('groups.invite_member.recruitment_link_form.cover_photo.title')}>
      <View role="radiogroup" style={styles.row}>
        {there.map(({ imageRef, image }) => {
          // If `value` names a cover that was dropped for want of an image, no picture is marked
          // and those shown are dimmed.
          const isChosen = imageRef === value;
          return (
            <TouchablePush
              key={imageRef}
              role="radio"
              aria-checked={isChosen}
              scale={0.97}
              onPress={() => onChange(imageRef)}
              style={[styles.cover, { width }]}
            >
              <View style={!isChosen && styles.dimmed}>
                <ImageWithPreloader source={roundPicture(image, width)} style={circle} />
              </View>
              <Fade
                shown={isChosen}
                duration={125}
                hiddenScale={0.65}
                style={[styles.mark, circle]}
              >
                <View style={styles.tick}>
                  <Icons.Checkmark color="White" />
                </View>
              </Fade>
              <Typography variant="Labels" style={styles.label}>
                {__(labels[imageRef])}
              </Typography>
            </TouchablePush>
          );
        })}
      </View>
    </FormItem>
  );
}

/**
 * The mark is taken out of the flow and gets the circle's size, so it covers the picture exactly
 * and does not push the label down. The dimming lies on a wrapper of the picture alone, which
 * leaves mark and label at full strength.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16 },
  cover: { alignItems: 'center', gap: 8 },
  dimmed: { opacity: 0.5 },
  mark: { position: 'absolute', top: 0, alignItems: 'center', justifyContent: 'center' },
  tick: { padding: 8, borderRadius: 20, backgroundColor: palette.ActionBlue },
  label: { textAlign: 'center' },
});
