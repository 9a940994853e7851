import { useEffect, useState } from 'react';

import { Illustration } from '@/Interface/Illustrations';

/** Lets the screen arrive first. */
const DELAY = 300;

/** One shower of confetti over its parent. */
export function Celebration() {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), DELAY);
    return () => clearTimeout(timer);
  }, []);

  return isDue && <Illustration.Confetti />;
}
