/*
 * Shows the search field in its colour variants, on the screen's ground and in a white section.
 * The live fields go through the local `Search` wrapper, which holds the typed text; the read-only
 * one uses `InputSearch` directly, as it needs no state.
 */
import { useState } from 'react';
import { InputSearch, type InputSearchProps } from '@/Interface/Controls';
import { Icons } from '@/Interface/Icons';
import { Section, Specimen } from '../kit';

export function SearchPage() {
  return (
    <>
      <Section title="On the screen's ground">
        <Specimen caption="Beige">
          <Search placeholder="Search groups" />
        </Specimen>
        <Specimen caption="Read-only, with another icon">
          <InputSearch icon={<Icons.MapPin2 />} placeholder="Anywhere" editable={false} />
        </Specimen>
        <Specimen caption="White">
          <Search variant="White" placeholder="Search events" />
        </Specimen>
      </Section>
      <Section title="In a sheet" white>
        <Specimen caption="Grey, with its clear button">
          <Search variant="Grey" placeholder="Search people" defaultValue="Anna" />
        </Specimen>
      </Section>
    </>
  );
}

/**
 * Takes `defaultValue` out of the props, so the inner field is purely controlled. The spread comes
 * first, so a caller's own `value`, `onChangeText`, `showClear` or `onClear` is overridden.
 */
function Search({ defaultValue = '', ...props }: InputSearchProps) {
  // The default counts on the first render only; a later change of the prop does not reach the
  // text.
  const [text, setText] = useState(defaultValue);
  return (
    <InputSearch
      {...props}
      value={text}
      onChangeText={setText}
      showClear={text !== ''}
      onClear={() => setText('')}
    />
  );
}
