import { useState } from 'react';

import { newSeed } from '@/core/base/newSeed';

/** The seed of the one thing that a form makes: each try sends it, and the thing is made once. */
export const useSeed = () => useState(newSeed)[0];
