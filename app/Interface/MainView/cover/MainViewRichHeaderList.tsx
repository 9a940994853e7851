import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { useDimensions, useSafeAreaInsets } from '@/hooks';
import { type HeaderSide, useScrollFade } from '@/Interface/Header';
import { injectProps } from '@/utils';

import { useOwnScrollValue } from '../container';
import { MainViewFlatList, type MainViewFlatListProps } from '../MainViewFlatList';
import { CoverImageAction, type CoverValue } from './CoverImageAction';
import { coverListProps, MainViewCoverCard, MainViewCoverFrame } from './MainViewCoverList';
import { useCoverMetrics } from './metrics';

interface MainViewRichHeaderListProps<Row> extends Partial<MainViewFlatListProps<Row>> {
  avatar?: ReactNode;
  alignment?: 'center' | 'left';
  coverImage?: CoverValue;
  placeholderImage?: ReactNode;
  /** Offers to add or change the photo. */
  editable?: boolean;
  onEditImage?: () => void;
  editImageProcessing?: boolean;
  backAction?: () => void;
  /** A cross in place of the back arrow. */
  close?: boolean;
  rightComponent?: HeaderSide;
}

const AVATAR = 80;
const AVATAR_OVERLAP = 35;
const BARE_BAND = 124;

/** A cover screen with an avatar on the cover's edge. Its children come before its rows. */
export function MainViewRichHeaderList<Row>({
  title,
  subtitle,
  avatar,
  alignment = 'center',
  coverImage,
  placeholderImage,
  editable,
  onEditImage,
  editImageProcessing,
  backAction,
  close,
  rightComponent,
  animatedValue: given,
  data,
  renderItem,
  style,
  children,
  ...props
}: MainViewRichHeaderListProps<Row>) {
  const { width } = useDimensions();
  const { top } = useSafeAreaInsets();
  const animatedValue = useOwnScrollValue(given);
  const photo = coverImage === 'PLACEHOLDER' ? undefined : coverImage;
  const coverHeight =
    coverImage || placeholderImage || editable ? (width * 9) / 16 : BARE_BAND + top;
  const { solidAt } = useCoverMetrics(coverHeight);
  const fade = useScrollFade(animatedValue, solidAt - 20, solidAt - 40);
  // The button stands higher, and must be gone before it meets the header's controls.
  const actionFade = useScrollFade(animatedValue, solidAt - 60, solidAt - 80);

  const action = (
    <CoverImageAction
      {...{ coverImage, editable }}
      onPress={onEditImage}
      processing={editImageProcessing}
      style={[styles.action, actionFade]}
    />
  );

  return (
    <MainViewCoverFrame
      {...{
        title,
        subtitle,
        backAction,
        rightComponent,
        placeholderImage,
        coverHeight,
        animatedValue,
      }}
      leftComponent={close ? 'Close' : 'Back'}
      coverImage={photo}
      coverImageMeta={photo}
    >
      <MainViewFlatList
        {...coverListProps}
        {...props}
        {...{ data, renderItem, animatedValue }}
        style={[coverListProps.style, style]}
        ListHeaderComponent={
          <MainViewCoverCard
            {...{ animatedValue, coverHeight }}
            imageComponent={<Wrapped>{action}</Wrapped>}
          >
            {!!avatar && (
              <Animated.View
                style={[styles.avatar, alignment === 'center' && styles.centred, fade]}
              >
                {injectProps(avatar, { size: AVATAR })}
              </Animated.View>
            )}
            {children}
          </MainViewCoverCard>
        }
      />
    </MainViewCoverFrame>
  );
}

/** Keeps the scroll value, which the card hands to its image component, from the button. */
const Wrapped = ({ children }: { children: ReactNode }) => children;

const styles = StyleSheet.create({
  // Above the avatar, which a long label would reach on a narrow screen.
  action: { bottom: 20 + AVATAR_OVERLAP },
  avatar: {
    alignSelf: 'flex-start',
    marginTop: -AVATAR_OVERLAP,
    marginHorizontal: 16,
    pointerEvents: 'none',
  },
  centred: { alignSelf: 'center' },
});
