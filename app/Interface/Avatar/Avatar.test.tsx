/*
 * Renders avatars and checks what a user would meet: the accessible name, the letters, the corner
 * radius and the addresses of the pictures. The tables run one subject per row through the whole
 * path, from the choice of a record to the drawn box. The last test looks at the picture addresses
 * sent to the image service.
 */
import { render, screen } from '@test/render';
import { appSettings } from '@/core/base/config';
import { Avatar, type AvatarProps } from '.';

const uploaded = (name: string) => ({ secure_url: `https://example.org/${name}.png` });

// Default size is 48, so a round avatar has radius 24, while a square unit gets 12 at size 72 and
// an account 4 at size 20. The full name beats the first name, and only its first two words count:
// "Ola Johan Moe" gives OJ. In the last row the source has no picture of its own and image is not
// read beside a source, so its initial is drawn.
test.each<[AvatarProps, string, string, string]>([
  [{ user: { firstname: 'anna', lastname: 'berg' } }, 'anna berg', 'AB', '24px'],
  [{ user: { name: 'Ola Johan Moe', firstname: 'X' } }, 'Ola Johan Moe', 'OJ', '24px'],
  [{ user: { company: 'Kafé' } }, 'User avatar', 'K', '24px'],
  [{ user: {} }, 'User avatar', '', '24px'],
  [{ group: { title: '🌱 Garden' } }, '🌱 Garden', '🌱', '24px'],
  [{ unit: { name: 'Oslo East' }, size: 72 }, 'Oslo East', 'O', '12px'],
  [{ account: { name: 'Aid' }, size: 20 }, 'Aid', 'A', '4px'],
  [{ unit: { name: 'Oslo' }, shape: 'Circle' }, 'Oslo', 'O', '24px'],
  [{ source: { title: 'Choir' }, image: 'https://example.org/a.png' }, 'Choir', 'C', '24px'],
])('%j is "%s" and shows "%s"', (props, name, initials, radius) => {
  render(<Avatar {...props} />);
  const avatar = screen.getByRole('img', { name });
  expect(avatar.textContent).toBe(initials);
  expect(avatar.style.borderTopLeftRadius).toBe(radius);
});

/**
 * The preview comes before the full picture in this list, so the last address is the one that
 * stays on show.
 */
const pictures = (props: AvatarProps) =>
  Array.from(render(<Avatar {...props} />).container.querySelectorAll('img'), ({ src }) => src);

test.each<[AvatarProps, string]>([
  [{ user: { avatar: uploaded('face') }, unit: { avatar: uploaded('unit') } }, 'face'],
  [{ account: { logo: uploaded('logo') } }, 'logo'],
  [{ source: { avatar: uploaded('face'), coverImage: uploaded('cover') } }, 'cover'],
])('%j shows the %s', (props, name) => {
  expect(pictures(props).at(-1)).toBe(uploaded(name).secure_url);
});

test('asks the image service for a tiny preview, then for just the size it draws', () => {
  const upload = `http://${appSettings.images.domain}/image/upload`;
  expect(pictures({ image: `${upload}/v1/face.png`, size: 40 })).toEqual([
    `${upload}/c_thumb,h_4,w_4/v1/face.jpg`,
    `${upload}/c_thumb,h_40,w_40/v1/face.jpg`,
  ]);
});
