/*
 * Checks the illustrations through the SVG they render: the sizes they resolve to, the pattern a
 * cover gets from its text, the variant a cat holds on to, and the ids of clip paths. Patterns and
 * variants are compared by the list of path fills, which serves as a fingerprint of a picture.
 */
import type { ReactElement } from 'react';
import { render } from '@test/render';
import { CoverImage, Illustration, Tuvo } from '.';

/**
 * Each call renders into a container of its own, so two pictures in one test don't find each
 * other's svg.
 */
function svgOf(picture: ReactElement) {
  const svg = render(picture).container.querySelector('svg');
  if (!svg) throw new Error('Nothing was drawn');
  return svg;
}

const fillsOf = (svg: Element) =>
  [...svg.querySelectorAll('path')].map((path) => path.getAttribute('fill'));

// Gives Math.random back after the cat test, which pins it.
afterEach(() => jest.restoreAllMocks());

// Widths and heights are strings because they are read back as attributes. The last row passes
// -68, which SvgWrap raises to 0, while the width falls back to the drawing's own 177.
test.each<[string, () => ReactElement, string, string]>([
  ['the word mark', () => <Tuvo width={0} height={0} />, '124', '44'],
  ['the word mark by its width', () => <Tuvo width={62} />, '62', '22'],
  ['the word mark by its height', () => <Tuvo height={88} />, '248', '88'],
  ['the word mark by both', () => <Tuvo width={200} height={20} />, '200', '20'],
  ['the symbol', () => <Tuvo noTypography height={48} />, '32', '32'],
  ['the symbol by its width', () => <Tuvo noTypography width={24} height={48} />, '24', '24'],
  ['a cover', () => <CoverImage mode="ultra-wide" width="140%" />, '140%', '380'],
  ['a cat with one side given', () => <Illustration.Cat width={254} />, '254', '96'],
  ['a drawing at its own size', () => <Illustration.HighFiveCircle />, '96', '96'],
  ['a drawing not yet measured', () => <Illustration.HandStand height={-68} />, '177', '0'],
])('the size of %s', (_, picture, width, height) => {
  const svg = svgOf(picture());
  expect([svg.getAttribute('width'), svg.getAttribute('height')]).toEqual([width, height]);
});

test.each([
  ['', 0],
  ['abc', 1],
  ['Football club', 0],
  ['Sports day', 14],
])('the cover of "%s" is pattern %i in every form', (text, pattern) => {
  // One cover is wide and the other square, so outlines may differ and only the fills are
  // compared. The second one has the text of pattern 14, which also shows that an explicit
  // pattern, even 0, goes before the text.
  expect(fillsOf(svgOf(<CoverImage text={text} mode="wide" />))).toEqual(
    fillsOf(svgOf(<CoverImage text="Sports day" pattern={pattern} />)),
  );
});

test('a short palette leaves the other shapes of a cover out', () => {
  const fills = fillsOf(svgOf(<CoverImage palette={['red', 'green']} />));
  expect(fills.filter((fill) => fill !== 'none')).toEqual(['red', 'green']);
});

test('a cat keeps its variant, and the next one picks its own', () => {
  // In randomVariant 0 picks the first of twelve names, and 0.99 the last: floor(0.99 * 12) = 11.
  const random = jest.spyOn(Math, 'random').mockReturnValue(0);
  const { container, rerender } = render(<Illustration.Cat />);
  const first = fillsOf(container);
  random.mockReturnValue(0.99);
  rerender(<Illustration.Cat width={180} />);
  expect(fillsOf(container)).toEqual(first);
  expect(fillsOf(svgOf(<Illustration.Cat />))).not.toEqual(first);
});

test('a drawing shown twice shares no clip path, since one of the two may be hidden', () => {
  const { container } = render(
    <>
      <Illustration.TalkingHeads />
      <Illustration.TalkingHeads />
    </>,
  );
  const ids = [...container.querySelectorAll('[id]')].map(({ id }) => id);
  // Without this the uniqueness check below would also pass on a page with no ids at all.
  expect(ids).not.toEqual([]);
  expect(ids).toEqual([...new Set(ids)]);
});
