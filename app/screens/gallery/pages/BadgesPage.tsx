/*
 * Shows Badge in its sizes, contents and colours, and one live badge whose count two buttons
 * change. Sizes and colours are read through namesOf from BadgeSize and the theme's badge table,
 * so a new entry in either turns up here by itself.
 */
import { useState } from 'react';

import { Badge, BadgeSize } from '@/Interface/Badge';
import { Button } from '@/Interface/Button';
import { useTheme } from '@/Interface/Theme';

import { namesOf, Section, Specimen } from '../kit';

export function BadgesPage() {
  const { badge } = useTheme();
  // One press takes 9 to 10, and with it to a second digit.
  const [count, setCount] = useState(9);

  // 1500 stays below the maximum of 10000 given with it, while 150 comes without one and so
  // depends on Badge's own default.
  return (
    <>
      <Section title="Sizes" row>
        {namesOf(BadgeSize).map((size) => (
          <Specimen key={size} caption={size} centred>
            <Badge size={size} value={12} />
          </Specimen>
        ))}
      </Section>
      <Section title="Content" note="From its maximum on, a badge shows a dot." row>
        <Badge value={5} />
        <Badge value={1500} maxValue={10000} />
        <Badge value={150} />
        <Badge value={1} empty />
      </Section>
      <Section title="Colours" row>
        {namesOf(badge).map((variant) => (
          <Specimen key={variant} caption={variant} centred>
            <Badge variant={variant} value={7} />
          </Specimen>
        ))}
      </Section>
      <Section title="Changes" row>
        <Button size="Small" onPress={() => setCount(count + 1)}>
          One more
        </Button>
        <Button size="Small" onPress={() => setCount(0)}>
          Clear
        </Button>
        <Badge size="XL" value={count} />
      </Section>
    </>
  );
}
