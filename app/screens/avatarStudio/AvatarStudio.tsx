/*
 * Lays out the studio as a header, a framed picture and a standing sheet of choices under it. The
 * area below the header is measured first: its height limits the frame, and the heights of both
 * then place the sheet. The picture's ref goes to the frame alone, while the rest of what
 * `useAvatarStudio` returns goes on to the sheet.
 */
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { useDimensions, useLayout } from '@/hooks';
import { __ } from '@/i18n';
import { StackHeader } from '@/Interface/Header';
import { MainView } from '@/Interface/MainView';
import { StandingSheetArea } from '@/Interface/Overlays';
import { useLeave } from '@/navigation';

import { reproduceState } from './avatar';
import { AvatarStudioFrame, frameSize } from './AvatarStudioFrame';
import { AvatarStudioThumbnailsDrawer } from './AvatarStudioThumbnailsDrawer';
import { useAvatarStudio } from './useAvatarStudio';

/** Lets a person put together a face of their own, and share it or wear it as their picture. */
export function AvatarStudio() {
  const { svgRef, ...actions } = useAvatarStudio();
  const leave = useLeave();
  const area = useLayout();
  // In an area 700 high on a screen 390 wide the frame is 350 high, as half the area is less than
  // 358 * 1.075. Until the area is measured, neither frame nor sheet is drawn.
  const frame = frameSize(useDimensions().width, area.height);
  // Before the first picture is shown, so that it never replaces a choice.
  useLayoutEffect(reproduceState, []);

  return (
    <MainView>
      <StackHeader
        isModal
        alwaysShowTitle
        title={__('system.avatar_studio.title')}
        leftComponent="Close"
        backAction={leave}
      />
      <MainView skipHeader onLayout={area.onLayout} style={styles.area}>
        {area.height > 0 && (
          <>
            <AvatarStudioFrame svgRef={svgRef} size={frame} />
            <StandingSheetArea>
              <AvatarStudioThumbnailsDrawer
                {...actions}
                areaHeight={area.height}
                frameHeight={frame.height}
              />
            </StandingSheetArea>
          </>
        )}
      </MainView>
    </MainView>
  );
}

const styles = StyleSheet.create({ area: { overflow: 'hidden' } });
