import { useId, type ReactNode } from 'react';

import { ClipPath, Defs, G, Path } from '@/Interface/Shapes';
import type { Art, Drawing } from './kit/shapes';
import { SvgWrap, type IllustrationProps } from './SvgWrap';

/** `id` names the place in the tree; it is the key, and keeps clip paths apart across a page. */
function paint(art: Art, id: string): ReactNode {
  if (!art) return null;
  if (Array.isArray(art)) return art.map((part, index) => paint(part, `${id}-${index}`));
  if ('d' in art) {
    return <Path key={id} fill="none" strokeLinecap="round" strokeLinejoin="round" {...art} />;
  }
  const { art: content, clip, ...group } = art;
  return (
    <G key={id} {...group} clipPath={clip && `url(#${id})`}>
      {clip ? (
        <Defs>
          <ClipPath id={id}>
            <Path d={clip} />
          </ClipPath>
        </Defs>
      ) : null}
      {paint(content, `${id}-in`)}
    </G>
  );
}

function Painting({ art }: Pick<Drawing, 'art'>) {
  return paint(art(), useId());
}

/** Fits a drawing into its box; children are painted over it. */
export function Picture({
  drawing,
  width = drawing.width * (drawing.zoom ?? 1),
  height = drawing.height * (drawing.zoom ?? 1),
  children,
  ...props
}: IllustrationProps & { drawing: Drawing }) {
  return (
    <SvgWrap
      width={width}
      height={height}
      viewBox={`0 0 ${drawing.width} ${drawing.height}`}
      {...props}
    >
      <Painting art={drawing.art} />
      {children}
    </SvgWrap>
  );
}
