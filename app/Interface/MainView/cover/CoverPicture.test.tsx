/*
 * Renders a cover without scrolling or fading and checks that the picture's saved frame ends up as
 * a crop in its address.
 */
import { render } from '@test/render';
import { useDerivedValue, useSharedValue } from 'react-native-reanimated';

import { appSettings } from '@/core/base/config';

import { CoverPicture, type CoverSource } from './CoverPicture';

/**
 * The shared values come from hooks, so they need a component around them.
 */
function AtRest(source: CoverSource) {
  const scroll = useSharedValue(0);
  return (
    <CoverPicture {...source} height={200} scroll={scroll} solidity={useDerivedValue(() => 0)} />
  );
}

test('a cover shows the part of its picture that was framed', () => {
  const { container } = render(
    <AtRest
      coverImage={{
        secure_url: `https://${appSettings.images.domain}/tuvo/image/upload/v1/tuvo/a.jpg`,
        width: 1840,
        height: 2454,
        meta: { x: 0, y: -600, width: 1840, height: 760 },
      }}
    />,
  );
  // The frame's y of -600 becomes a crop offset of y_600.
  expect(container.innerHTML).toContain('upload/c_crop,h_760,w_1840,x_0,y_600/');
});
