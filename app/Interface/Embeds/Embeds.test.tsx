/*
 * Follows a text from its raw form to what the reader sees and can press: first how it is cut at
 * video addresses, then its links, its plain form and the players. Opening an address is replaced
 * by a mock and time by fake timers, so a test can read which addresses were opened and step
 * through the players' waiting time.
 */
import { act, fireEvent, render, screen } from '@test/render';
import { Linking } from 'react-native';
import { extractContent, plainText, TikTokPlayer, TypographyEmbeds, YouTubePlayer } from '.';

/**
 * Eleven characters, among them the underscore and the hyphen that a YouTube id may hold.
 */
const ID = 'abcdefgh_-1';
const video = { youTubeVideoId: ID };
const open = jest.spyOn(Linking, 'openURL');
/**
 * `act` lets React apply the state that the timers set before the test goes on.
 */
const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  // The reset drops the calls of the test before, and the mock's behaviour with them, so the
  // resolved promise has to be set again.
  open.mockReset().mockResolvedValue(undefined);
});

// Line breaks next to a video go, those inside a text stay. An address of the wrong length remains
// text, and a link is replaced by a player only where its label is the address itself.
test.each([
  [`https://www.youtube.com/watch?t=1&v=${ID}&list=x`, [video]],
  [`www.youtube.com/shorts/${ID}`, [video]],
  [`\nA\n\nB\n\nyoutu.be/${ID}\r\nC\n`, [{ text: 'A\n\nB' }, video, { text: 'C\n' }]],
  [
    'https://vm.tiktok.com/Zx2/ or tiktok.com/@a.b/video/123?x=1',
    [
      { tikTokVideoId: 'Zx2', tikTokIdType: 'short' },
      { text: ' or ' },
      { tikTokVideoId: '123', tikTokIdType: 'video' },
    ],
  ],
  ['youtu.be/tooShort', [{ text: 'youtu.be/tooShort' }]],
  [`<p>youtu.be/${ID}</p><p>Next</p>`, [video, { text: '</p><p>Next</p>' }]],
  [`<a href="https://youtu.be/${ID}">https://youtu.be/${ID}</a>`, [video]],
  [
    `<a href="https://youtu.be/${ID}">Film</a>`,
    [{ text: `<a href="https://youtu.be/${ID}">Film</a>` }],
  ],
])('cuts %j at its videos', (text, pieces) => {
  expect(extractContent(text)).toEqual(pieces);
});

// Digits within an address don't become a phone link as well, an `href` wins over the label, and
// times and years are no phone numbers.
test.each([
  ['<p>See www.example.org/41234567.</p>', ['https://www.example.org/41234567']],
  ['<a href="https://example.org/41234567">www.other.org</a>', ['https://example.org/41234567']],
  ['<b>+47&nbsp;41 23 45 67</b> or +1 (555) 123-4567', ['tel:+4741234567', 'tel:+15551234567']],
  ['<p>At 18.00 in 2031</p>', []],
  ['<a href="javascript:alert(1)">Press</a>', []],
])('the links of %j open %j', (html, addresses) => {
  render(<TypographyEmbeds>{html}</TypographyEmbeds>);
  // `queryAllByRole` accepts that there are no links, as the last two cases need.
  screen.queryAllByRole('link').forEach((link) => fireEvent.click(link));
  expect(open.mock.calls.flat()).toEqual(addresses);
});

/**
 * Angle brackets alone don't make a text formatted: this one must come back unchanged, with even
 * its `&amp;` left as typed.
 */
const typed = 'Kids aged <ten come free &amp; <info@club.no> -> "no" <your name>';

test.each([
  [typed, typed],
  ['<p>Tea &amp; <b>cake</b></p><p>at 20&deg;</p>', 'Tea & cake\nat 20°\n'],
])('the plain form of %j', (text, expected) => {
  render(<TypographyEmbeds>{text}</TypographyEmbeds>);
  expect(plainText(text)).toBe(expected);
  // The plain form ends each paragraph with a line break; on the page these are separate elements,
  // so the breaks are taken out before comparing.
  expect(document.body.textContent).toBe(expected.replace(/\n/g, ''));
});

test('shows no remains of the tags that a video cuts through', () => {
  const { container } = render(
    <TypographyEmbeds>{`<p>A youtu.be/${ID} &amp; B</p>`}</TypographyEmbeds>,
  );
  // The video leaves an unclosed `<p>` before it and a lone `</p>` after it; neither may show,
  // while the entity is still decoded.
  expect(container.textContent).toBe('A& B');
});

describe('a player', () => {
  // Sends a message that claims to come from the given window, which is how a player tells its own
  // frame from others.
  const speak = (source: Window | null) =>
    fireEvent(window, new MessageEvent('message', { source }));

  test('stays once its own frame has spoken', () => {
    render(<YouTubePlayer videoId={ID} />);
    speak(screen.getByTitle<HTMLIFrameElement>('YouTube').contentWindow);
    // Past the 5 s limit, so a timer still running would have replaced the frame.
    pass(6000);
    expect(screen.queryByTitle('YouTube')).not.toBeNull();
    expect(screen.queryByRole('progressbar')).toBeNull();
  });

  test('gives way after 5 s to a still that opens the video', () => {
    render(<YouTubePlayer videoId={ID} />);
    // Neither the frame's load event nor a message from the page's own window counts as the player
    // speaking.
    fireEvent.load(screen.getByTitle('YouTube'));
    speak(window);
    // 4900 ms and then 100 ms more reach the limit of 5000 exactly, which pins down both sides of
    // it.
    pass(4900);
    expect(screen.queryByRole('button')).toBeNull();
    pass(100);
    fireEvent.click(screen.getByRole('button', { name: 'Watch on YouTube' }));
    expect(open).toHaveBeenCalledWith(`https://www.youtube.com/watch?v=${ID}`);
  });

  // "../redirect" is eleven characters long, like a real id, so only its characters give it away.
  // The spinner must be missing too: a refused id isn't waited for.
  test('refuses an id that would change its address', () => {
    const { container } = render(
      <>
        <YouTubePlayer videoId="../redirect" />
        <TikTokPlayer videoId="1?x=" />
        <TikTokPlayer videoId='a"><script>' idType="short" />
      </>,
    );
    expect(container.querySelector('iframe, [role="progressbar"]')).toBeNull();
  });
});
