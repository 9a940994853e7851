import { useState } from 'react';
import { cat, randomVariant } from './drawings/cats';
import { Picture } from './Picture';
import type { IllustrationProps } from './SvgWrap';

/** One of twelve cats, picked anew for each placement and kept while it is shown. */
export function Cat(props: IllustrationProps) {
  const [variant] = useState(randomVariant);
  return <Picture drawing={cat(variant)} {...props} />;
}

Cat.displayName = 'Illustration.Cat';
