import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  type DerivedValue,
  interpolateColor,
  useAnimatedStyle,
} from 'react-native-reanimated';

import {
  LightStatusBar,
  type ScrollValue,
  STACK_HEADER_HEIGHT,
  StackHeader,
  type StackHeaderProps,
  useIsScrolledPast,
} from '@/Interface/Header';
import { useTheme } from '@/Interface/Theme';
import { injectProps, withAlpha } from '@/utils';

import { clearOfTop, useOwnScrollValue } from '../container';
import { MainView, MainViewList, type MainViewScrollProps } from '../MainView';
import { CoverPicture, type CoverSource } from './CoverPicture';
import { CARD_OVERLAP, useCoverMetrics, useSolidity } from './metrics';

const RADIUS = 12;

type Controls = Pick<
  StackHeaderProps,
  'title' | 'subtitle' | 'leftComponent' | 'rightComponent' | 'backAction'
>;

interface CoverPartProps {
  animatedValue: ScrollValue;
  /** In place of the usual share of the screen's width. */
  coverHeight?: number;
  children?: ReactNode;
}

/** Only this is drawn anew when the page scrolls across the switch. */
function CoverHeader({
  solidity,
  ...controls
}: Controls & { solidity: DerivedValue<number>; animatedValue: ScrollValue }) {
  const ground = useTheme().main.backgroundColor;
  const clear = withAlpha(ground, 0);
  const backdrop = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(solidity.get(), [0, 1], [clear, ground]),
  }));

  const isSolid = useIsScrolledPast(solidity, 0.5);

  return (
    <>
      {!isSolid && <LightStatusBar />}
      <StackHeader
        {...controls}
        scheme={isSolid ? 'Default' : 'Transparent'}
        alwaysShowTitle={isSolid}
        alwaysHideTitle
        noShadow={!isSolid}
        style={[styles.header, backdrop]}
      />
    </>
  );
}

export interface MainViewCoverFrameProps extends CoverPartProps, Controls, CoverSource {}

/**
 * The cover and its header around a list of the screen's own. That list drives `animatedValue`,
 * takes `coverListProps`, and begins with a `MainViewCoverCard`.
 */
export function MainViewCoverFrame({
  coverImage,
  placeholderImage,
  coverHeight: height,
  children,
  ...header
}: MainViewCoverFrameProps) {
  const { coverHeight, solidAt } = useCoverMetrics(height);
  const solidity = useSolidity(header.animatedValue, solidAt);
  return (
    <MainView style={styles.frame}>
      <CoverPicture
        {...{ coverImage, placeholderImage, solidity }}
        height={coverHeight}
        scroll={header.animatedValue}
      />
      <CoverHeader {...header} solidity={solidity} />
      {children}
    </MainView>
  );
}

/** Lets the cover shine through the list over it. */
export const coverListProps = {
  skipHeader: true,
  style: { backgroundColor: 'transparent', ...clearOfTop(STACK_HEADER_HEIGHT) },
  refreshControlTint: 'white',
};

interface MainViewCoverCardProps extends CoverPartProps {
  /** Stands at the foot of the cover, scrolls with the page, and is given `animatedValue`. */
  imageComponent?: ReactNode;
}

/** Leaves room for the cover, then holds the content in a card that slides up over it. */
export function MainViewCoverCard({
  animatedValue,
  coverHeight: height,
  imageComponent,
  children,
}: MainViewCoverCardProps) {
  const { backgroundColor } = useTheme().main;
  const { coverHeight, solidAt } = useCoverMetrics(height);
  const solidity = useSolidity(animatedValue, solidAt);
  const corners = useAnimatedStyle(() => {
    const radius = RADIUS * (1 - solidity.get());
    return { borderTopLeftRadius: radius, borderTopRightRadius: radius };
  });

  return (
    <>
      <View style={[styles.opening, { height: coverHeight - CARD_OVERLAP + RADIUS }]}>
        {injectProps(imageComponent, { animatedValue })}
      </View>
      <Animated.View style={[styles.card, { backgroundColor }, corners]}>{children}</Animated.View>
    </>
  );
}

export interface MainViewCoverListProps
  extends
    MainViewScrollProps,
    Controls,
    CoverSource,
    Pick<MainViewCoverCardProps, 'imageComponent' | 'coverHeight'> {}

/** A screen about one thing under its cover picture. It draws its own header. */
export function MainViewCoverList({
  title,
  subtitle,
  leftComponent,
  rightComponent,
  backAction,
  coverImage,
  placeholderImage,
  coverHeight,
  imageComponent,
  animatedValue: given,
  style,
  children,
  ...props
}: MainViewCoverListProps) {
  const animatedValue = useOwnScrollValue(given);
  return (
    <MainViewCoverFrame
      {...{ title, subtitle, leftComponent, rightComponent, backAction }}
      {...{ coverImage, placeholderImage, coverHeight, animatedValue }}
    >
      <MainViewList
        {...coverListProps}
        {...props}
        animatedValue={animatedValue}
        style={[coverListProps.style, style]}
      >
        <MainViewCoverCard {...{ animatedValue, coverHeight, imageComponent }}>
          {children}
        </MainViewCoverCard>
      </MainViewList>
    </MainViewCoverFrame>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  opening: { alignItems: 'flex-end', justifyContent: 'flex-end' },
  card: { minHeight: 260, marginTop: -RADIUS },
});
